namespace Game.Battle.Render;

/// <summary>A bush that turns see-through while the local player or an ally hides in it.</summary>
public sealed class RenderBush(MeshView meshRenderer) : Component
{
    static readonly Color transparent = Color.White.Fade(0.4f);

    public void SetTransparent() => SetMaterial(transparent);

    public void SetOpaque() => SetMaterial(Color.White);

    public void SetMaterial(Color tint) => meshRenderer.Tint = tint;
}
