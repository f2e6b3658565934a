using System.Numerics;
using Game.Loadout;

namespace Game.Battle.Render;

/// <summary>A picture sprayed on the ground: yellow from a VIP, else black.</summary>
public sealed class RenderSpray : Component
{
    /// <summary>The black lets the ground through, or it would be the loudest thing on the screen.</summary>
    static readonly Color vipColor = new(255, 235, 4), usualColor = Color.Black.Fade(0.5f);

    public required WorldSprite SpriteRenderer { get; init; }

    /// <summary>The mist of fresh paint.</summary>
    public required Particles Mist { get; init; }

    /// <summary>The id is a skin name; without one the default spray is shown.</summary>
    public void Render(string? sprayId, Vector3 position, bool isVip)
    {
        SpriteRenderer.Sprite = FindSprite(sprayId);
        if (SpriteRenderer.Sprite == null) EngineConsole.Warning($"There is no spray \"{sprayId}\".");
        SpriteRenderer.Tint = Mist.StartColor = isVip ? vipColor : usualColor;
        Object.Position = position;
        Mist.Play();
    }

    /// <summary>Paints the texture of a spray before anybody draws it.</summary>
    public static void PrepareTexture(string? sprayId) => new WorldSprite { Sprite = FindSprite(sprayId) }.Prepare();

    static Sprite? FindSprite(string? sprayId) =>
        SkinsManager.FetchSprite(SkinTypeExtensions.SprayType, sprayId ?? ActorSkin.DefaultSpray);
}
