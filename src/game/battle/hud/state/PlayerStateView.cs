using System.Numerics;
using Game.Content;
using Game.Ui;
using SkiaSharp;

namespace Game.Battle.Hud;

/// <summary>
/// The element tree of the two edge glows. Each is four strips, so that a software renderer does not upload the whole window while it
/// fades.
/// </summary>
public static class PlayerStateView
{
    const float Depth = 110;

    static readonly Color invisibleColor = Color.Rgb(0xA98BFF);

    public static PlayerStateLayout Build()
    {
        Element damage = Glow("Damage", Style.Red.Shade(0.9f)), invisible = Glow("Invisibility", invisibleColor);
        var icon = new IconView("Invisible", Pictures.Sign("ninja-head", invisibleColor), 72, Color.White)
        {
            Anchor = Anchor.TopLeft, AnchoredPosition = new(PlayerMapView.MiniMapBottom + 20, -HudStyle.EdgeMargin), Active = false,
        };
        var view = new Element("Player state") { Anchor = Anchor.Fill, BlocksTouches = false, Children = { invisible, damage, icon } };
        return view.Add(new PlayerStateLayout { ImageIconRoot = icon, InvisibleLayer = invisible, DamageLayer = damage });
    }

    static Element Glow(string name, Color color) => new(name)
    {
        Anchor = Anchor.Fill, Opacity = 0, HasOwnLayer = true,
        Children =
        {
            new Strip(color, new(0, 0), new(0, 1)) { Anchor = Anchor.TopEdge, Height = Depth },
            new Strip(color, new(0, 1), new(0, 0)) { Anchor = Anchor.BottomEdge, Height = Depth },
            new Strip(color, new(0, 0), new(1, 0)) { Anchor = Anchor.LeftEdge, Width = Depth },
            new Strip(color, new(1, 0), new(0, 0)) { Anchor = Anchor.RightEdge, Width = Depth },
        },
    };

    /// <summary>A gradient between two corners, which are given as shares of its size from the upper left.</summary>
    sealed class Strip : Element
    {
        readonly SKColor[] colors;
        readonly Vector2 from, to;

        public Strip(Color color, Vector2 from, Vector2 to)
        {
            colors = [color.Fade(0.7f).ToSkia(), color.Fade(0.22f).ToSkia(), color.Fade(0).ToSkia()];
            this.from = from;
            this.to = to;
            HasOwnLayer = true;
        }

        protected override void Draw(SKCanvas canvas)
        {
            using var shader = SKShader.CreateLinearGradient(from * Size, to * Size, colors, SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = shader };
            canvas.DrawRect(0, 0, Width, Height, paint);
        }
    }
}
