/*
 * Opens the settings and steps on from there. The classes build on one another: the first opens
 * the screen with its hint, SettingsPage hides the hint, and the last three add a page or popup.
 * Each override calls base.Show first, since its own step needs the opened settings.
 */
using Game.Menu;

namespace Workbench.Gallery;

public class SettingsHintPage : MenuPage
{
    public override string About => "the settings when they are first opened, with the hint to connect the account";

    protected override void Show() => Menu.SettingsItem!.Open();
}

public class SettingsPage : SettingsHintPage
{
    public override string About => "the settings' account page";

    protected override void Show()
    {
        base.Show();
        // Opening the settings brings up the hint, so it can be hidden only after the base's call.
        Find<LogInPopUpBehaviour>().Object.Active = false;
    }
}

public sealed class SettingsGamePage : SettingsPage
{
    public override string About => "the settings' game page";

    protected override void Show()
    {
        base.Show();
        Find<SettingsNavigationBehaviour>().SetPage(SettingsNavigationBehaviour.GameKey);
    }
}

public sealed class DeveloperPage : SettingsPage
{
    public override string About => "the hidden panel for developers";

    protected override void Show()
    {
        base.Show();
        // Switches the panel's object on directly, without the way by which a player would reach
        // it.
        Find<DeveloperSettingsBehaviour>().Object.Active = true;
    }
}

public sealed class LicensePage : SettingsPage
{
    public override string About => "the terms popup";

    protected override void Show()
    {
        base.Show();
        Find<LicensePopUpBehaviour>().Object.Active = true;
    }
}
