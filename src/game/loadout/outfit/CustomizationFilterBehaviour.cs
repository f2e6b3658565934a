/*
 * Colours one tab's button, tile and icon by whether it is selected. CustomizationBehaviour
 * listens to SetButton and, on each change, calls UpdateStyle on all the tabs, so the one chosen
 * before loses its highlight without having to know of the change.
 */
using Game.Ui;

namespace Game.Loadout;

/// <summary>The tab of one outfit part.</summary>
public sealed class CustomizationFilterBehaviour : Component
{
    public const string BackgroundSelectedColor = "#373740", BackgroundUnselectedColor = "#222228";
    public const string IconSelectedColor = "#FFFFFF", IconUnselectedColor = "#575766";

    public required SkinType Type { get; init; }
    public required PlateButton SetButton { get; init; }
    public required Image BackgroundImage { get; init; }
    public required Image IconImage { get; init; }

    public void UpdateStyle(bool isSelected)
    {
        SetButton.Look = isSelected ? Style.Advised : Style.Quiet;
        BackgroundImage.Color = RichPlatform.TryParseColor(isSelected ? BackgroundSelectedColor : BackgroundUnselectedColor);
        IconImage.Color = RichPlatform.TryParseColor(isSelected ? IconSelectedColor : IconUnselectedColor);
    }
}
