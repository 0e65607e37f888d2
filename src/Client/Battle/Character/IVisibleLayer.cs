namespace Client;

/// <summary>Something that is drawn only while the followed hero can see it.</summary>
public interface IVisibleLayer
{
    void SetVisibleLayer(bool visible);
}
