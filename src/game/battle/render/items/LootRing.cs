using Game.Backend;
using Game.Battle.Core;
using Game.Content;
using Game.Ui;

namespace Game.Battle.Render;

/// <summary>
/// Builds the mark below loot. What has to be chosen gets a ring in the colour of its rarity; what is picked up by walking over
/// it only a glow.
/// </summary>
static class LootRing
{
    const float GunRadius = 1.1f, ThingRadius = 0.75f;

    public static SceneObject Build(Prop prop)
    {
        var root = new SceneObject("Ground") { Active = false };
        if (GlowOf(prop.RootId) is { } glow)
        {
            root.Add(new GroundDisc { Radius = 0.85f, IsSoft = true, Color = glow.Fade(0.85f), SortingOrder = PaintOrder.Rings });
            return root;
        }

        // Menus may show a model before the definitions have arrived.
        var def = GameMeta.SettingsDef == null ? null : GameMeta.GetItemDef(prop.RootId);
        var rarity = def == null ? RarityToken.Frame : GameMeta.GetRarity(def.Id);
        var color = rarity == RarityToken.Legendary ? Style.Gold : AssetsStorage.GetRarityColor(def ?? new(), rarity);
        var radius = prop.IsHeldLong ? GunRadius : ThingRadius;
        var fill = Color.Lerp(color, Color.White, 0.4f).Fade(0.45f);
        root.Add(new GroundDisc { Radius = radius, Color = fill, SortingOrder = PaintOrder.Rings });
        root.Add(new GroundDisc
        {
            Radius = radius, Hole = 1 - 0.18f / radius, Color = color, Outline = Style.Ink.Fade(0.75f), SortingOrder = PaintOrder.Rings + 1,
        });
        if (prop.IsHeldLong && rarity != RarityToken.Frame) AddBeacon(root, color, radius);
        return root;
    }

    /// <summary>Adds a ripple and rising sparks, which catch the eye from the edge of the screen.</summary>
    public static void AddBeacon(SceneObject parent, Color color, float radius)
    {
        var ripple = new GroundDisc { Hole = 0.92f, Color = Color.Clear, SortingOrder = PaintOrder.Rings };
        var animator = new Animator { IsVisible = () => ripple.IsVisible };
        void Ripple(in Moment moment)
        {
            ripple.Radius = radius * (1 + 0.6f * moment.Progress);
            ripple.Color = color.Fade(1 - moment.Progress);
        }
        animator.Base.Add(new(RenderItemEffect.LoopState, 1.4f, Ripple) { End = AnimationEnd.Loops });

        var effect = parent.AddChild("Beacon", ripple, animator);
        var motes = Emitters.Motes(0.2f, 2.4f, radius * 0.6f, Color.Lerp(color, Color.White, 0.3f));
        effect.Add(new RenderItemEffect(effect.AddEmitter(Emitters.Up, 0, motes.Looping(9))));
    }

    static Color? GlowOf(string rootId) => rootId switch
    {
        ItemDef.AmmoDefId => Style.Gold,
        ItemDef.ArmorDefId => Color.Rgb(0x57A8FF),
        ItemDef.FastMedkitDefId => Color.Rgb(0xFF6B74),
        ItemDef.Resource1DefId => Color.Rgb(0xC4F0FF),
        ItemDef.Resource2DefId => Color.Rgb(0xFFF6C8),
        _ => null,
    };
}
