using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The banner for game tips. A tip fades in, stays for a while and fades out; a new one replaces it.</summary>
public sealed class GameTipLayout : ViewBehaviour
{
    public const float FadeTime = 1;

    /// <summary>Seconds from the start of the fade-in to the start of the fade-out.</summary>
    public const int AutoHideTime = 5;

    Tween? tweener;
    IDisposable? pendingShow, pendingHide;
    bool showed;

    public required Element Banner { get; init; }
    public required Label TitleText { get; init; }

    /// <param name="values">The first is the name of the player who got an air drop or a chest.</param>
    public static string GetTitleByGameTipType(GameTipType type, params string?[] values) => type switch
    {
        GameTipType.SearchWeapon => GetString("SEARCH FOR WEAPONS AND LOOT"),
        GameTipType.MoveToArea => GetString("MOVE TO SAFE AREA"),
        GameTipType.ShrinkZone => GetString("ZONE IS SHRINKING"),
        GameTipType.AirDrop => GetString("AIRDROP"),
        GameTipType.LootBoxesSpotted => GetString("LOOT BOXES SPOTTED"),
        GameTipType.LootBoxNearby => GetString("LOOT BOX NEARBY"),
        GameTipType.GetAirDrop => values.FirstOrDefault() + " " + GetString("GETS AIRDROP"),
        GameTipType.GetChest => values.FirstOrDefault() + " " + GetString("GETS CHEST"),
        _ => "",
    };

    /// <summary>Shows a tip after a delay in seconds, in place of an earlier one that still waits.</summary>
    public void Show(GameTipType type, int delay)
    {
        pendingShow?.Dispose();
        pendingShow = Timers.After(TimeSpan.FromSeconds(delay), () => Show(type));
    }

    /// <inheritdoc cref="GetTitleByGameTipType"/>
    public void Show(GameTipType type, params string?[] values) => Show(GetTitleByGameTipType(type, values));

    public void Show(string title)
    {
        // The old tip's auto-hide would stop the fade that carries the new one.
        pendingHide?.Dispose();
        if (showed)
        {
            Hide(() => Show(title));
            return;
        }
        TitleText.Text = title.ReplaceLineEndings(" ");
        Fade(1);
        pendingHide = Timers.After(TimeSpan.FromSeconds(AutoHideTime), () => Hide());
        showed = true;
    }

    /// <param name="complete">Runs when the banner has faded out.</param>
    public void Hide(Action? complete = null)
    {
        Fade(0).Then(() => complete?.Invoke());
        showed = false;
    }

    protected override void Destroyed()
    {
        pendingShow?.Dispose();
        pendingHide?.Dispose();
    }

    Tween Fade(float opacity)
    {
        tweener?.Kill();
        return tweener = Banner.FadeTo(opacity, FadeTime);
    }
}
