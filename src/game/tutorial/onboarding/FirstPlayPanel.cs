/*
 * Fills in the first-play panel's texts and wires its two buttons when it starts. Open shows the
 * panel through its navigation item, play hands over to the match search, and the close button
 * dismisses the panel only on its tenth click. FirstPlayView builds the elements and supplies them
 * all.
 */
using Game.Menu;
using Game.Ui;

namespace Game.Tutorial;

/// <summary>Stands between the scripted battle and the menu, and sends the player into a first real match.</summary>
public sealed class FirstPlayPanel : Component
{
    public required Button StartPlay { get; init; }
    public required TenClickButton CloseButton { get; init; }
    public required Label RoyaleTitle { get; init; }
    public required Label RoyaleDescription { get; init; }
    public required Label PlayDescription { get; init; }
    public required Label PlayButtonText { get; init; }
    public required UiNavogationItemBehaviour NavigationItem { get; init; }

    public void Open() => NavigationItem.Open();

    protected override void Started()
    {
        RoyaleTitle.Text = GetString("Battle royale").ToUpper();
        RoyaleDescription.Text = GetString("After zombies day, world's government started a new show for survivors - drovik. "
            + "The main goal is to become the last survivor in the battle with other mercenaries").ToUpper();
        PlayButtonText.Text = GetString("Play!").ToUpper();
        PlayDescription.Text = GetString("Play one battle to unlock access to mercenaries camp!").ToUpper();

        // The listener is tied to this component. SearchMatchBehaviour.Instance is read at the
        // click, not at the start, so it has to exist only by then.
        StartPlay.Clicked.Listen(this, _ =>
        {
            MenuSound.Click();
            SearchMatchBehaviour.Instance!.PlayFirstGames();
        });
        CloseButton.OnTenthClick = NavigationItem.Close;
    }
}
