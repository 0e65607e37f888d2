// A corner of one triangle that covers the viewport; the viewport itself runs from -1 to 1.
vec2 wholeCorner()
{
    return vec2(gl_VertexID == 1 ? 3.0 : -1.0, gl_VertexID == 2 ? 3.0 : -1.0);
}
