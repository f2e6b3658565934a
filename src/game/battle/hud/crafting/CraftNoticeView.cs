using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The element trees of the craft notice at the left edge and of the crafting progress.</summary>
public static class CraftNoticeView
{
    public static CraftNotifyButton Build()
    {
        const float width = 354, left = 46, inner = width - left - 16, textX = left + 112, textWidth = inner - 112;
        var notice = new PlateButton("Craft notice", Style.Panel)
        {
            Anchor = Anchor.BottomLeft, AnchoredPosition = new(CraftNotifyButton.ClosedX, 380), Size = new(width, 256), Active = false,
        };
        var face = notice.Face;
        var card = new FormulaCard
        {
            RarityLayout = face.Put(new Image("Rarity") { Size = new(inner, 56), KeepsAspect = false }, left, 86),
            ItemNameText = face.Put(new Heading("Name") { Size = new(inner - 32, 40), Align = Align.Middle }.OneLine(26), left + 16, 86),
            ItemImage = face.Put(new IconView("Picture", null, 104, Color.White), left, 6),
            ItemClassText = face.Put(new BodyText("Class") { Size = new(textWidth, 28) }.OneLine(Style.SmallSize, 14), textX, 36),
            LevelText = face.Put(new BodyText("Level") { Size = new(textWidth, 28), Color = Style.Gold }.OneLine(), textX, 7),
            BulletCountText = face.Put(new BodyText("Bullets") { Size = new(100, 28) }.OneLine(), textX + 32, -22),
        };
        face.Put(new IconView("bullets", 26), textX, -22);
        var action = face.Put(new Plate("Action") { Size = new(inner, 54), Look = Style.Main with { Radius = 18, Lip = 5 } }, left, -80);
        action.Put(new KeyCap(GameAction.CraftOffered, 38), 10, 0);
        var text = action.Put(new Heading("Craft") { Size = new(inner - 72, 44), Align = Align.Middle }.OneLine(Style.ButtonSize), 56, 0);
        return notice.Add(new CraftNotifyButton { Button = notice, Card = card, CraftText = text });
    }

    public static AssembleViewBehaviour BuildProgress()
    {
        // Only the cancel button takes a press; anywhere else on the panel it fires.
        var panel = new Element("Crafting progress") { Size = new(540, 100), Active = false, HasOwnLayer = true };
        var ground = new Panel("Ground") { Anchor = Anchor.Fill, Look = Style.Panel with { Radius = 24, Lip = 5 }, BlocksTouches = false };
        panel.Children.Add(ground);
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
