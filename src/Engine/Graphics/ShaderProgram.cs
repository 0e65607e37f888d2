using System.Text.RegularExpressions;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>A vertex and a fragment shader, linked. A broken one says so once in the log and is never drawn with.</summary>
sealed partial class ShaderProgram
{
    const string Folder = "shaders";
    const int DeepestInclude = 8;

    static readonly Dictionary<string, ShaderProgram> Loaded = [];

    readonly Dictionary<string, int> locations = [];
    readonly Func<uint> compile;
    uint? compiled;

    ShaderProgram(Func<uint> compile)
    {
        this.compile = compile;
        compiled = compile();
    }

    public bool IsValid => Handle != 0;

    uint Handle => compiled ??= compile();

    /// <summary>The program of <c>shaders/NAME.vert</c> and <c>.frag</c>, compiled once for each set of defines.</summary>
    public static ShaderProgram Load(string name, params string[] defines)
    {
        var key = string.Join(' ', [name, .. defines]);
        if (!Loaded.TryGetValue(key, out var program))
        {
            var header = string.Concat(defines.Select(define => $"#define {define}\n"));
            Loaded[key] = program = FromText(key, $"{header}#include \"{name}.vert\"", $"{header}#include \"{name}.frag\"");
        }

        return program;
    }

    /// <summary>Frees a loaded program, which is compiled anew when it next draws. False when there is none of that name.</summary>
    public static bool Unload(string name)
    {
        if (!Loaded.TryGetValue(name, out var program) || program.compiled is not { } handle)
            return false;

        Gpu.Gl.DeleteProgram(handle);
        program.compiled = null;
        program.locations.Clear();
        return true;
    }

    public static ShaderProgram FromText(string name, string vertex, string fragment) => new(() => Link(name, vertex, fragment));

    static uint Link(string name, string vertex, string fragment)
    {
        var gl = Gpu.Gl;
        var handle = gl.CreateProgram();
        try
        {
            Compile(handle, ShaderType.VertexShader, vertex);
            Compile(handle, ShaderType.FragmentShader, fragment);
            gl.LinkProgram(handle);
            if (gl.GetProgram(handle, ProgramPropertyARB.LinkStatus) == 0)
                throw new InvalidDataException(gl.GetProgramInfoLog(handle));

            return handle;
        }
        catch (InvalidDataException fault)
        {
            Log.Error($"The shader \"{name}\" is broken, so what it draws stays invisible: {fault.Message.Trim()}");
            gl.DeleteProgram(handle);
            return 0;
        }
    }

    /// <summary>Makes this the program that draws and that <c>Set</c> writes to; false when it is broken.</summary>
    public bool Use()
    {
        Gpu.Gl.UseProgram(Handle);
        return IsValid;
    }

    /// <summary>Where a uniform lies; -1, which <c>Set</c> ignores, when the program has none of that name.</summary>
    public int Location(string name)
    {
        if (!locations.TryGetValue(name, out var location))
            locations[name] = location = IsValid ? Gpu.Gl.GetUniformLocation(Handle, name) : -1;

        return location;
    }

    public void Set(int location, int value) => Gpu.Gl.Uniform1(location, value);

    public void Set(int location, float value) => Gpu.Gl.Uniform1(location, value);

    public void Set(int location, Vector2 value) => Gpu.Gl.Uniform2(location, value.X, value.Y);

    public void Set(int location, Vector3 value) => Gpu.Gl.Uniform3(location, value.X, value.Y, value.Z);

    public void Set(int location, Vector4 value) => Gpu.Gl.Uniform4(location, value.X, value.Y, value.Z, value.W);

    /// <summary>Sent untransposed: what is <c>v * M</c> here is <c>M * v</c> in the shader.</summary>
    public void Set(int location, in Matrix4x4 value) => Set(location, new ReadOnlySpan<Matrix4x4>(in value));

    public unsafe void Set(int location, ReadOnlySpan<Matrix4x4> values)
    {
        fixed (Matrix4x4* first = values)
            Gpu.Gl.UniformMatrix4(location, (uint)values.Length, false, (float*)first);
    }

    public void Set(string name, int value) => Set(Location(name), value);

    public void Set(string name, float value) => Set(Location(name), value);

    public void Set(string name, Vector2 value) => Set(Location(name), value);

    public void Set(string name, Vector3 value) => Set(Location(name), value);

    public void Set(string name, Vector4 value) => Set(Location(name), value);

    public void Set(string name, in Matrix4x4 value) => Set(Location(name), in value);

    public void Set(string name, ReadOnlySpan<Matrix4x4> values) => Set(Location(name), values);

    static void Compile(uint program, ShaderType stage, string text)
    {
        var source = $"#version 330 core\n{Expand(text, 0)}";
        var gl = Gpu.Gl;
        var shader = gl.CreateShader(stage);
        gl.ShaderSource(shader, source);
        gl.CompileShader(shader);
        gl.AttachShader(program, shader);

        // An attached shader is only marked, and goes when its program does.
        gl.DeleteShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new InvalidDataException($"{stage}: {gl.GetShaderInfoLog(shader)}");
    }

    static string Expand(string text, int depth) => Include().Replace(text, include =>
    {
        var file = include.Groups[1].Value;
        var included = Assets.Text($"{Folder}/{file}") ?? throw new InvalidDataException($"{Folder}/{file} is missing");
        if (depth > DeepestInclude)
            throw new InvalidDataException($"{Folder}/{file} includes itself");

        // The driver's messages then count lines as the files do.
        var nextLine = text.AsSpan(0, include.Index).Count('\n') + 2;
        return $"#line 1\n{Expand(included, depth + 1)}\n#line {nextLine}";
    });

    [GeneratedRegex("""^#include "(.+)"[ \r]*$""", RegexOptions.Multiline)]
    private static partial Regex Include();
}
