/*
 * Builds the terms popup on a NoticePopup, adding two link buttons and a hint. LicenseBehaviour
 * serves the links and queues the given chat promotion, while LicensePopUpBehaviour handles accept
 * and close. The caller gets the element and has to place it.
 */
using Game.Content;
using Game.Ui;

namespace Game.Menu;

/// <summary>The terms popup, with its links to the two legal documents.</summary>
static class LicensePopupView
{
    public static Element Build(ChatPromotionBehaviour chat)
    {
        var popup = new NoticePopup("LicensePopup", Pictures.Sign("scroll-unfurled", Style.Gold), height: 680);
        // Raises the lower edge of the description from -320 to -130, to end above the first link
        // at -140.
        popup.Description.OffsetMin = popup.Description.OffsetMin with { Y = -130 };
        var accept = popup.AddButton("Accept", isMain: true);
        PlateButton terms = Link("TermsLink", -140), privacy = Link("PrivacyLink", -236);
        // The buttons at the bottom are 100 high, so 116 leaves 16 between them and the hint.
        var hint = new BodyText("Hint") { Anchor = Anchor.Bottom, Y = 116, Size = new(1000, 40), Align = Align.Middle, Color = Style.Dim };
        foreach (var part in (Element[])[terms, privacy, hint]) popup.Body.Children.Add(part);
        popup.Add(new LicenseBehaviour { TermsOfUseButton = terms, PrivacyPolicyButton = privacy, ChatPromotion = chat });
        popup.Add(new LicensePopUpBehaviour
        {
            AcceptButton = accept, CloseButton = popup.CloseButton, TitleText = popup.Title, DescriptionText = popup.Description,
            AcceptDescriptionText = hint,
        });
        return popup;
    }

    /// <summary>
    /// The left edge of 350 matches the description's 280 + 70.
    /// </summary>
    static PlateButton Link(string name, float y) =>
        new(name, Style.Quiet) { Anchor = Anchor.TopLeft, AnchoredPosition = new(350, y), Size = new(720, 76), FontSize = 28 };
}
