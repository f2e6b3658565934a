/*
 * Assembles the block above an avatar and hands its parts to one display component, which then
 * fills, shows and hides them. AddTo is the entry; the private builders each make one part and
 * return the piece the display has to hold. What is drawn passes through Overlay, which gives it a
 * place in a shared drawing order: bar frame 0, trail 1, value 2, icons and labels 3, notices 4.
 * The info block and its icons start inactive, so other code must activate them before they
 * appear.
 */
using System.Numerics;
using Game.Content;
using Game.Ui;
using SkiaSharp;

namespace Game.Battle.Render;

/// <summary>Builds the objects of an <see cref="OverHeadDisplay"/>. Lengths are map units, with the health bar at the origin.</summary>
static class OverHeadView
{
    const float Height = 2.75f;
    const float BarWidth = 1.5f, HealthHeight = 0.17f, ArmorHeight = 0.09f, BarBorder = 0.035f;
    /// <summary>
    /// Half a bar plus a margin, 0.75 + 0.36 = 1.11: the kills stand this far to one side, the
    /// cooldown ring to the other.
    /// </summary>
    const float SideX = BarWidth / 2 + 0.36f;
    const float NameY = 0.33f, IconX = 0.66f, IconY = 0.84f, MechanicY = 1.45f, NoticeY = 1.3f, NumbersY = 0.6f;
    const int MechanicSlots = 3, IconResolution = 96;

    static readonly Color armorColor = Color.Rgb(0x57B4FF), trailColor = Color.Rgb(0xFFF3D6);
    /// <summary>
    /// A square that takes its colour from the tint. The rectangle reaches past the 1 by 1 canvas
    /// on each side, so that the edge pixels are filled completely.
    /// </summary>
    static readonly Sprite block = new(1, 1, (canvas, paint) => canvas.DrawRect(new SKRect(-1, -1, 2, 2), paint));

    static readonly Sprite pointer = Sprite.FromPath("M4 8H60L32 56Z", 64, 64, Color.Rgb(0xFFE98A), Style.Gold, Style.Ink, 6);

    /// <summary>Two cartridges on a red disc, struck through.</summary>
    static readonly Sprite noAmmo = Sprite.FromSvg("""
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64" width="64" height="64">
          <circle cx="32" cy="32" r="29" fill="#FF4D5A" stroke="#141A33" stroke-width="5"/>
          <path d="M19 48V27Q19 19 24 14Q29 19 29 27V48ZM35 48V27Q35 19 40 14Q45 19 45 27V48Z" fill="#FFF"/>
          <path d="M12 52L52 12" stroke="#141A33" stroke-width="5"/>
        </svg>
        """, 64, 64);

    public static OverHeadDisplay AddTo(SceneObject avatar)
    {
        var root = avatar.AddChild("Over head", new Vector3(0, Height, 0));
        var info = root.AddInactiveChild("Player info");
        // The cooldown component sits on the root, though its ring is inside the info block, so
        // hiding that block does not deactivate the component's own object. The armour bar's
        // centre lies at -(0.17 + 0.09) / 2 - 0.035 = -0.165, which leaves one border's width
        // between the two fillings.
        return root.Add(new OverHeadDisplay
        {
            PlayerInfoRoot = info,
            // Above the name, so that numbers cover neither it nor the bars; and in front of the figure.
            DamageTextRoot = root.AddChild("Damage texts", new Vector3(0, NumbersY, -2)),
            NameText = Label(info, "Name", new(0, NameY, 0), 0.32f),
            KillsText = KillsText(info),
            HealthBar = Bar(info, "Health", 0, HealthHeight, Style.Green),
            ArmorBar = Bar(info, "Armor", -(HealthHeight + ArmorHeight) / 2 - BarBorder, ArmorHeight, armorColor),
            LocalPlayerIcon = Icon(info, "Local player", new(0, IconY - 0.06f, 0), 0.52f, pointer),
            MvpIcon = Icon(info, "MVP", new(-IconX, IconY, 0), 0.7f, Pictures.Sign("crown", Style.Gold)),
            NoAmmoIndicator = Icon(info, "No ammo", new(IconX, IconY, 0), 0.66f, noAmmo),
            DebugMarker = Icon(info, "Real player", new(0, IconY, 0), 0.42f, Pictures.Heart),
            MechanicImages = [.. Enumerable.Range(0, MechanicSlots).Select(slot => MechanicSlot(info, slot))],
            Cooldown = root.Add(Cooldown(info)),
            TakeNotices = root.AddChild("Notices", new Vector3(0, NoticeY, 0)).Add(new TakeNoticeQueue(new(Notice) { Name = "Notice" })),
        });
    }

    /// <summary>Paints the texture of an icon before a block shows it.</summary>
    public static void PrepareIcon(Sprite? icon) => new WorldSprite { Sprite = icon, Resolution = IconResolution }.Prepare();

    static ValueProgressItem Bar(SceneObject parent, string name, float y, float height, Color color)
    {
        var bar = parent.AddChild(name, new Vector3(0, y, 0));
        var frame = Block(bar.AddChild("Frame"), height + 2 * BarBorder, Style.Ink, order: 0);
        // The block is as wide as it is high, so the stretch is width over height: for health 1.57
        // / 0.24, about 6.54.
        frame.Object.LocalScale = new((BarWidth + 2 * BarBorder) / frame.Height, 1, 1);

        WorldSprite Slider(string part, Color tint, int order)
        {
            // The holder gives a full bar its width; the bar itself scales the slider inside.
            var holder = bar.AddChild(part, new Vector3(-BarWidth / 2, 0, 0));
            // ValueProgressItem overwrites the slider's own scale with value * DefaultScale, so
            // the stretch must live on the holder, with that factor divided out. Health at 0.5
            // gives 0.17 * (1.5 / 0.17 / 0.585) * (0.5 * 0.585) = 0.75, half of BarWidth.
            holder.LocalScale = new(BarWidth / height / ValueProgressItem.DefaultScale, 1, 1);
            var slider = Block(holder.AddChild("Slider"), height, tint, order);
            // Anchored at the bar's left end, so a falling value shortens it from the right.
            slider.Pivot = new(0, 0.5f);
            return slider;
        }
        return bar.Add(new ValueProgressItem
        {
            Frame = frame,
            Background = Slider("Trail", trailColor, order: 1),
            Foreground = Slider("Value", color, order: 2),
        });
    }

    static WorldSprite Block(SceneObject owner, float height, Color tint, int order) =>
        Overlay(owner, new WorldSprite { Sprite = block, Resolution = 4, Height = height, Tint = tint, FacesCamera = false }, order);

    static WorldLabel KillsText(SceneObject parent)
    {
        var kills = Label(parent, "Kills", new(-SideX, -0.02f, 0), 0.44f);
        kills.Text = "0";
        kills.Color = Style.Gold;
        kills.Font = Style.TitleFont;
        kills.Object.Active = false;
        return kills;
    }

    static CooldownIndicator Cooldown(SceneObject parent)
    {
        var root = parent.AddInactiveChild("Cooldown", new(SideX, -0.04f, 0));
        // Its larger radius and smaller hole let ink show along both edges of the white ring.
        Overlay(root, new GroundDisc { FacesCamera = true, Height = 0, Radius = 0.27f, Hole = 0.4f, Color = Style.Ink }, order: 0);
        var ring = new GroundDisc { FacesCamera = true, Height = 0, Radius = 0.235f, Hole = 0.6f, Color = Color.White };
        return new() { RingRoot = root, Ring = Overlay(root, ring, order: 1) };
    }

    /// <summary>
    /// Integer division gives x = 0, 0.66 and -0.66 for slots 0, 1 and 2. FindSlot searches in this
    /// order, so the middle is filled first.
    /// </summary>
    static MechanicImage MechanicSlot(SceneObject parent, int slot)
    {
        // The first in the middle, the others beside it in turn.
        var x = (slot + 1) / 2 * (slot % 2 == 0 ? -IconX : IconX);
        // MechanicImage rests at a scale of 0.165, so dividing by it makes the icon 0.6 high; at
        // the peak of its swell, 0.2475, it is 0.9.
        var icon = Icon(parent, "Mechanic", new(x, MechanicY, 0), 0.6f / MechanicImage.DefaultScale, null);
        return icon.Add(new MechanicImage(icon.Get<WorldSprite>()!));
    }

    static SceneObject Notice()
    {
        var notice = new SceneObject("Notice");
        // Anchored at its right edge, and the message at its left, because TakeNoticeItem.Show
        // centres the pair around the gap between them.
        var icon = new WorldSprite { Height = 0.62f, Resolution = IconResolution, Pivot = new(1, 0.5f) };
        Overlay(notice.AddChild("Icon"), icon, order: 4);
        var message = Label(notice, "Message", Vector3.Zero, 0.4f);
        message.Pivot = new(0, 0.5f);
        message.Font = Style.TitleFont;
        // Replaces the 3 that Label set. Overlay must have run on the icon before its order is
        // read here.
        message.SortingOrder = icon.SortingOrder;
        notice.Add(new TakeNoticeItem { SlotIcon = icon, MessageText = message });
        return notice;
    }

    /// <summary>
    /// The sprite sits on the returned object itself, where Initialize and MechanicSlot look for
    /// it.
    /// </summary>
    static SceneObject Icon(SceneObject parent, string name, Vector3 position, float height, Sprite? sprite)
    {
        var icon = new WorldSprite { Sprite = sprite, Height = height, Resolution = IconResolution };
        return Overlay(parent.AddInactiveChild(name, position), icon, order: 3).Object;
    }

    static WorldLabel Label(SceneObject parent, string name, Vector3 position, float size) =>
        Overlay(parent.AddChild(name, position), new WorldLabel { Font = Style.TextFont, FontSize = size, IsPlain = true }, order: 3);

    static T Overlay<T>(SceneObject owner, T painted, int order) where T : PaintedComponent
    {
        painted.IsOnTop = true;
        painted.SortingOrder = PaintOrder.Progress + order;
        return owner.Add(painted);
    }
}
