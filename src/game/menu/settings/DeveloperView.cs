/*
 * Builds the developer popup: labelled rows of inputs, a notice and a row of action buttons. Build
 * creates the controls first, places them in the popup's body, and finally hands the same
 * instances to a DeveloperSettingsBehaviour, which gives them their values and handlers.
 * SettingsView puts the result on the menu's overlay, and SettingsNavigationBehaviour activates
 * it.
 */
using Game.Backend;
using Game.Ui;

namespace Game.Menu;

/// <summary>The hidden panel for developers. Its texts are not translated.</summary>
static class DeveloperView
{
    /// <summary>
    /// The chosen text is stored as the map's name, except for the first entry, which
    /// DeveloperSettingsBehaviour recognises by its shared constant and stores as an empty string.
    /// </summary>
    static readonly string[] maps =
        [DeveloperSettingsBehaviour.RandomMapText, "north_point", "syberian_resort", "secret_plant", "zombieland", "coliseum"];

    public static Element Build()
    {
        // Three characters limit a count to 999.
        InputBox min = new("MinPlayers") { MaxLength = 3 }, max = new("MaxPlayers") { MaxLength = 3 };
        // The server options are the enums' own member names, and the behaviour passes the
        // selected text to Servers.Setup, so renaming a member changes both what is shown and what
        // is passed.
        ChoiceBox map = new("Map") { Options = maps }, meta = new("Meta") { Options = Enum.GetNames<Servers.Meta>() };
        var realtime = new ChoiceBox("Realtime") { Options = Enum.GetNames<Servers.Realtime>() };
        var debugPlayer = new Switch("DebugPlayer");
        PlateButton simulate = Action("Simulate match", Style.Plain), tutorial = Action("Tutorial", Style.Plain);
        var clear = Action("Clear cache", Style.Danger);
        var notice = new BodyText("Notice")
        {
            Size = new(1100, 70), Align = Align.Middle, Color = Style.Dim, FontSize = Style.SmallSize, IsRich = false,
        };
        var popup = new MenuPopup("Developer", new(1200, 900)) { Title = { Text = "DEVELOPER" } };
        popup.Body.Children.Add(new Column("Rows")
        {
            Anchor = Anchor.Top, Gap = 20, FitWidth = true, FitHeight = true,
            Children =
            {
                Field("Min players", min), Field("Max players", max), Field("Map", map), Field("Meta server", meta),
                Field("Realtime server", realtime), Field("Debug player", debugPlayer), notice,
                new Row("Actions") { Gap = 24, FitWidth = true, FitHeight = true, Children = { simulate, tutorial, clear } },
            },
        });
        popup.Add(new DeveloperSettingsBehaviour
        {
            MinPlayersInput = min, MaxPlayersInput = max, MapDropdown = map, MetaServerDropdown = meta, RealtimeServerDropdown = realtime,
            NoticeText = notice, DebugPlayerToggle = debugPlayer, CloseButton = popup.CloseButton,
            SimulateMatchButton = simulate, ClearCacheButton = clear, TutorialButton = tutorial,
        });
        return popup;
    }

    /// <summary>
    /// The text as given becomes the element's name, and its upper-case form is what the button
    /// shows.
    /// </summary>
    static PlateButton Action(string text, PlateLook look) => new(text, look) { Text = text.ToUpperInvariant(), Size = new(350, 84) };

    /// <summary>
    /// The caption takes the left 500 of the row's 1000 units and the control is anchored to the
    /// right edge, so a control wider than 500 would run into the caption.
    /// </summary>
    static Element Field(string caption, Element control)
    {
        control.Anchor = Anchor.Right;
        return new(caption)
        {
            Size = new(1000, 68),
            Children = { new Heading { Anchor = Anchor.Left, Size = new(500, 60), FontSize = 30, Text = caption }, control },
        };
    }
}
