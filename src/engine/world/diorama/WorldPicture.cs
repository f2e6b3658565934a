using System.Numerics;
using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace GameEngine;

/// <summary>
/// Shows a painted diorama around its object, for an orthographic camera that looks along z. It writes its depths, so live meshes and
/// particles can pass behind what is painted.
/// </summary>
public sealed class WorldPicture : Component
{
    static readonly ConditionalWeakTable<DioramaPicture, SpriteTexture> textures = [];

    /// <summary>Width and height in world units.</summary>
    public required Vector2 Size { get; init; }

    public DioramaPicture? Picture { get; set; }

    protected override void Enabled() => WorldRenderer.Pictures.Add(this);
    protected override void Disabled() => WorldRenderer.Pictures.Remove(this);

    /// <summary>Draws the picture with a shader of <see cref="Shaders.Picture"/>.</summary>
    internal void Draw(GL gl, ShaderProgram shader, in Matrix4x4 viewProjection)
    {
        var toClip = Matrix4x4.CreateScale(new Vector3(Size / 2, Picture!.FarthestDepth)) * Object.World * viewProjection;
        shader.Use();
        shader.Set("toClip", toClip);
        shader.Set("depths", new Vector2(toClip.M43 - toClip.M33 + 1, 2 * toClip.M33) / 2);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindSampler(0, 0);
        gl.BindTexture(TextureTarget.Texture2D, textures.GetValue(Picture, static p => new(p.Width, p.Height, p.Pixels)).Number);
        gl.DrawArrays(PrimitiveType.TriangleStrip, 0, 4);
    }
}
