using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace GameEngine;

/// <summary>Shows a sprite in the world.</summary>
public sealed class WorldSprite : WorldQuad
{
    static readonly ConditionalWeakTable<Sprite, Dictionary<int, SpriteTexture>> textures = [];

    public Sprite? Sprite { get; set; }

    /// <summary>Multiplies its colours.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>Left and right changed.</summary>
    public bool Mirrored { get; set; }

    /// <summary>In the object's own units; the width follows from the sprite.</summary>
    public float Height { get; set; } = 1;

    /// <summary>The pixels of its longer side. What fills half a window needs more.</summary>
    public int Resolution { get; set; } = 256;

    public override Vector2 Size => Sprite == null ? default : new(Height * Sprite.Width / Sprite.Height, Height);

    private protected override Color Ink => Tint;
    private protected override bool IsMirrored => Mirrored;

    private protected override uint Texture
    {
        get
        {
            var sprite = Sprite!;
            var sizes = textures.GetOrCreateValue(sprite);
            if (sizes.TryGetValue(Resolution, out var known)) return known.Number;
            var scale = Resolution / MathF.Max(sprite.Width, sprite.Height);
            int width = (int)MathF.Ceiling(sprite.Width * scale), height = (int)MathF.Ceiling(sprite.Height * scale);
            return (sizes[Resolution] = new(width, height,
                canvas => sprite.Draw(canvas, new SKRect(0, 0, width, height), Color.White))).Number;
        }
    }
}
