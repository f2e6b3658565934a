/*
 * Assembles drop boxes, sprays and footprints in code, with one method for each. A method makes a
 * root, hangs the visible parts below it at local offsets, so that they move with the root, and
 * adds a render component last, because that component is handed references to parts which must
 * exist by then.
 */
using Game.Battle.Core;
using Game.Content;
using Game.Ui;
using static Game.Battle.Render.Emitters;

namespace Game.Battle.Render;

/// <summary>Builds drop boxes, sprays and footprints.</summary>
public static class GroundTemplates
{
    static readonly Sprite sole = Sprite.FromPath(
        "M11 0C18 0 20 8 19 17C18 23 17 26 16 29H4C3 24 1 21 1 14C1 6 5 0 11 0ZM4 33H16V41C16 49 4 49 4 41Z", 20, 48);

    public static SceneObject DropBox(DropBoxType type)
    {
        var prop = Props.Of(type);
        // The scale sizes both the model and the glow on the ground: a chest's disc gets a radius
        // of 1.3 * 1.6 = 2.08. Types other than Air and Chest share the last row.
        var (scale, color, sound) = type switch
        {
            DropBoxType.Air => (1.4f, EffectColors.Danger, Sound.AirDropOpen),
            DropBoxType.Chest => (1.6f, Style.Gold, Sound.ChestIdle),
            _ => (1.3f, Color.Rgb(0xFFB257), Sound.DropLootClip),
        };
        var root = new SceneObject(prop.Name);
        var model = root.AddChild("Model", new MeshView(prop.Mesh) { Outline = Figure.BattleOutline });
        model.LocalPosition = new(0, -0.1f, 0);
        model.LocalRotation = Directions.Yaw(200);
        model.LocalScale = new(scale);
        root.Add(new GroundDisc { Radius = 1.3f * scale, IsSoft = true, Color = color.Fade(0.7f), SortingOrder = PaintOrder.Rings });
        if (type != DropBoxType.Player) LootRing.AddBeacon(root, color, 1.3f);
        if (type == DropBoxType.Air)
            root.AddEmitter(-75, 60, Smoke(0, 0.9f, 9, 9, 2.6f, new(255, 80, 80, 150)).Looping(9)).LocalPosition = new(-0.4f, 1.5f, -0.9f);

        // Starts unfilled, and is handed to RenderDropBox below as its Circle. Its sorting order
        // of 10 puts it above particles in the air, which have 0.
        var circle = new GroundDisc
        {
            Radius = 0.7f, Hole = 0.62f, Fill = 0, Color = Style.Gold, Outline = Style.Ink, FacesCamera = true, IsOnTop = true,
            SortingOrder = PaintOrder.Progress,
        };
        root.AddChild("Progress", circle).LocalPosition = new(0, 2.4f, 0);
        // When the sound has no data the clip stays null and the box is still built. Only a
        // chest's sound loops.
        var source = new AudioSource { Clip = AssetsStorage.GetSoundData(sound)?.Clip, Loop = type == DropBoxType.Chest };
        root.Add(new RenderDropBox
        {
            Type = type, Circle = circle, AudioSource = root.Add(source), OpeningAudioSource = root.Add<AudioSource>(),
        });
        return root;
    }

    public static SceneObject Spray()
    {
        var root = new SceneObject("Spray");
        // An order of -8 + 1 = -7 paints a spray over footprints, which use Decals itself, but
        // under the rings at -6.
        var sprite = new WorldSprite { FacesCamera = false, Height = 2.6f, SortingOrder = PaintOrder.Decals + 1 };
        root.AddChild("Picture", sprite).LocalRotation = Directions.Euler(Down, 0);
        var mist = Smoke(10, 0.9f, 4, 90, 0.9f, Color.White);
        // Replaces the emitter's colours with white that fades from 0.45 to nothing. Unlike the
        // smoke of an air drop, this emitter is not set looping.
        mist.ColorOverLife = new(Color.White.Fade(0.45f), Color.White.Fade(0));
        root.AddEmitter(Up, 0, mist);
        root.Add(new RenderSpray { SpriteRenderer = sprite, Mist = mist });
        return root;
    }

    public static SceneObject Step()
    {
        var root = new SceneObject("Footprint");
        var sprite = new WorldSprite
        {
            Sprite = sole, FacesCamera = false, Height = 0.42f, Resolution = 48, SortingOrder = PaintOrder.Decals,
        };
        // It is played lying flat, so its back is up: this lifts it over roads and floors.
        root.AddChild("Picture", sprite).LocalPosition = new(0, 0, -0.06f);
        root.Add(new RenderStep { Renderer = sprite });
        return root;
    }
}
