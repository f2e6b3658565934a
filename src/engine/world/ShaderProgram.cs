/*
 * Builds a GPU program from a vertex and a fragment source in its constructor, then selects it and
 * sets its uniforms by name. A compile or link error throws with the driver's log. Each Set finds
 * its location through Place and writes to whichever program is in use, so Use must come first, as
 * in PaintBatch.Draw.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace GameEngine;

/// <summary>A linked vertex and fragment shader. Attributes are bound by location, and uniform locations are cached by name.</summary>
sealed unsafe class ShaderProgram
{
    readonly GL gl = Graphics.Gl;
    readonly uint program;
    readonly Dictionary<string, int> places = [];

    public ShaderProgram(string vertex, string fragment, params ReadOnlySpan<string> switches)
    {
        // GLSL wants #version before all else, so the header leads and the switches follow as
        // #define lines, the same ones for both sources.
        var head = Shaders.Header + string.Concat(switches.ToArray().Select(s => $"#define {s}\n"));
        program = gl.CreateProgram();
        var parts = new[] { Compile(ShaderType.VertexShader, head + vertex), Compile(ShaderType.FragmentShader, head + fragment) };
        foreach (var part in parts) gl.AttachShader(program, part);
        gl.LinkProgram(program);
        if (gl.GetProgram(program, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidOperationException("A shader does not link: " + gl.GetProgramInfoLog(program));
        // An attached shader is only marked here; the driver keeps it as long as the program needs
        // it.
        foreach (var part in parts) gl.DeleteShader(part);
    }

    uint Compile(ShaderType type, string source)
    {
        var shader = gl.CreateShader(type);
        gl.ShaderSource(shader, source);
        gl.CompileShader(shader);
        return gl.GetShader(shader, ShaderParameterName.CompileStatus) != 0 ? shader
            : throw new InvalidOperationException("A shader does not compile: " + gl.GetShaderInfoLog(shader));
    }

    public void Use() => gl.UseProgram(program);

    int Place(string name)
    {
        // A name the linked program lacks yields -1, which is cached too, and OpenGL ignores a
        // value set there.
        if (!places.TryGetValue(name, out var place)) places[name] = place = gl.GetUniformLocation(program, name);
        return place;
    }

    public void Set(string name, int value) => gl.Uniform1(Place(name), value);
    public void Set(string name, float value) => gl.Uniform1(Place(name), value);
    public void Set(string name, Vector2 value) => gl.Uniform2(Place(name), value.X, value.Y);
    public void Set(string name, Vector3 value) => gl.Uniform3(Place(name), value.X, value.Y, value.Z);

    /// <summary>A matrix for row vectors, as the rest of the engine uses them: the shader reads it as one for columns.</summary>
    public void Set(string name, in Matrix4x4 value)
    {
        // Nothing is transposed, so the row M41 to M44, which holds the translation, arrives as
        // the shader's fourth column.
        fixed (Matrix4x4* m = &value) gl.UniformMatrix4(Place(name), 1, false, (float*)m);
    }
}
