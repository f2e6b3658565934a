/*
 * Opens the bubble when a stock appears, refreshes it as the count changes and closes it at zero.
 */
namespace Game.Menu;

/// <summary>The bubble that shows what waits in a resource building.</summary>
public sealed class HubBuildResourceBubble : HubBuildBubble
{
    long currentValue;

    public required Label CountText { get; init; }

    public void Initialize(long count)
    {
        // The value starts at 0, so a first count of 0 ends here.
        if (count == currentValue) return;
        currentValue = count;
        if (count == 0)
        {
            HidePanel();
            return;
        }
        if (IsShown) UpdatePanel();
        else ShowPanel();
        CountText.Text = Strings.GetFormatedNumber(count);
    }
}
