/*
 * Builds two separate element trees and wires their parts into the components that drive them.
 * Build makes the weapon notice for CraftNotifyButton, which fills the card and slides the whole
 * button in and out. BuildProgress makes the panel for AssembleViewBehaviour, which turns it on
 * and moves its bar. Both trees start inactive, so nothing shows until those components act.
 */
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The element trees of the craft notice at the left edge and of the crafting progress.</summary>
public static class CraftNoticeView
{
    public static CraftNotifyButton Build()
    {
        // This gives inner = 354 - 46 - 16 = 292, textX = 46 + 128 = 174 and textWidth = 292 - 128
        // = 164.
        const float width = 354, left = 46, inner = width - left - 16, textX = left + 128, textWidth = inner - 128;
        var notice = new PlateButton("Craft notice", Style.Panel)
        {
            Anchor = Anchor.BottomLeft, AnchoredPosition = new(CraftNotifyButton.ClosedX, 380), Size = new(width, 288), Active = false,
        };
        var face = notice.Face;
        var name = new Heading("Name")
        {
            Size = new(inner - 20, 56), Align = Align.Middle, FontSize = Style.SmallSize, LineSpacing = 0.85f,
        };
        // The initializer runs from top to bottom, so the rarity strip is added before the name
        // that shares its place. The name starts 10 further in and is 20 narrower, which leaves 10
        // free on both sides.
        var card = new FormulaCard
        {
            RarityLayout = face.Put(new Image("Rarity") { Size = new(inner, 64), KeepsAspect = false }, left, 100),
            ItemNameText = face.Put(name, left + 10, 100),
            ItemImage = face.Put(new IconView("Picture", null, 104, Color.White), left + 10, -14),
            ItemClassText = face.Put(new BodyText("Class") { Size = new(inner + 16, 28), Align = Align.Middle }.OneLine(), left - 8, 50),
            LevelText = face.Put(new BodyText("Level") { Size = new(textWidth, 28), Color = Style.Gold }.OneLine(26), textX, 4),
            BulletCountText = face.Put(new BodyText("Bullets") { Size = new(100, 28) }.OneLine(26), textX + 34, -30),
        };
        face.Put(new IconView("bullets", 26), textX, -30);
        var action = face.Put(new Plate("Action") { Size = new(inner, 54), Look = Style.Main with { Radius = 18, Lip = 5 } }, left, -96);
        action.Put(new KeyCap(GameAction.CraftOffered, 38), 10, 0);
        // The text is 292 - 72 = 220 wide and starts at 56, behind the key cap, so 16 remain at
        // its end.
        var text = action.Put(new Heading("Craft") { Size = new(inner - 72, 44), Align = Align.Middle }.OneLine(Style.ButtonSize), 56, 0);
        return notice.Add(new CraftNotifyButton { Button = notice, Card = card, CraftText = text });
    }

    public static AssembleViewBehaviour BuildProgress()
    {
        // Only the cancel button takes a press; anywhere else on the panel it fires.
        var panel = new Element("Crafting progress") { Size = new(540, 100), Active = false, HasOwnLayer = true };
        var ground = new Panel("Ground") { Anchor = Anchor.Fill, Look = Style.Panel with { Radius = 24, Lip = 5 }, BlocksTouches = false };
        panel.Children.Add(ground);
        // The percentage ends at 364 + 84 = 448, as does the bar at 114 + 334. The cancel button
        // follows at 468 and belongs to the panel itself, not to the ground.
        return panel.Add(new AssembleViewBehaviour
        {
            ItemImage = ground.Put(new IconView("Picture", null, 88, Color.White), 12, 0),
            AssemblingText = ground.Put(new Heading("Title") { Size = new(250, 36) }.OneLine(28), 112, 20),
            ProgressText = ground.Put(new Heading("Percent") { Size = new(84, 36), Align = Align.End }.OneLine(28), 364, 20),
            ProgressSlider = ground.Put(new Bar("Progress") { Size = new(334, 22), Color = Style.Gold }, 114, -20),
            CancelButton = panel.Put(HudStyle.CloseButton("Cancel", 54, Style.Danger), 468, 3),
        });
    }
}
