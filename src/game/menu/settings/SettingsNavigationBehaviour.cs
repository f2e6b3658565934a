/*
 * Keeps the two settings pages and their tabs in step, so that one page is active and its tab is
 * lit. A tab that turns on leads through OnClick to SetPage, which updates both pages in one pass.
 * A separate counter of presses on the hidden button activates the developer panel.
 */
using System.Reactive.Linq;
using Game.Ui;

namespace Game.Menu;

/// <summary>Switches between the settings' two pages, and opens the developer panel at every tenth press of the hidden button.</summary>
public sealed class SettingsNavigationBehaviour : Component
{
    public const string AccountKey = "Account", GameKey = "Game";

    const int SettingsRevealCount = 8;
    const string SelectedColor = "#4D4C5F", UnselectedColor = "#24232C";

    int currentClickCount;

    /// <summary>A page, its tab, and the part of the tab that is tinted.</summary>
    public sealed record Page(SceneObject Layout, Toggle Toggle, Plate Tint);

    public required Page AccountPage { get; init; }
    public required Page GamePage { get; init; }
    public required SceneObject DeveloperLayout { get; init; }
    public required Button DeveloperButton { get; init; }

    (string Key, Page Page)[] Pages => [(AccountKey, AccountPage), (GameKey, GamePage)];

    /// <summary>
    /// Takes AccountKey or GameKey; another key would match no page and leave both hidden.
    /// </summary>
    public void SetPage(string key)
    {
        foreach (var (pageKey, (layout, toggle, tint)) in Pages)
        {
            var isOn = pageKey == key;
            var color = RichPlatform.TryParseColor(isOn ? SelectedColor : UnselectedColor);
            layout.Active = isOn;
            toggle.IsOn = isOn;
            tint.Look = tint.Look with { Top = color, Bottom = color };
        }
    }

    protected override void Created()
    {
        // Comes before the listeners, so that the first selection makes no click sound.
        SetPage(AccountKey);
        // Switching tabs also turns the old one off, and the filter drops that change, or the old
        // page's key would be selected again.
        foreach (var (key, page) in Pages) page.Toggle.Changed.Where(isOn => isOn).Listen(this, _ => OnClick(key));
        DeveloperButton.Clicked.Listen(this, _ => CountHiddenPress());
    }

    void OnClick(string key)
    {
        MenuSound.Play(Sound.ButtonClick);
        SetPage(key);
    }

    void CountHiddenPress()
    {
        // The comparison sees the count before this press: presses one to nine see 0 to 8 and
        // return, and the tenth sees 9, resets the count and opens the panel.
        if (currentClickCount++ <= SettingsRevealCount) return;
        currentClickCount = 0;
        DeveloperLayout.Active = true;
    }
}
