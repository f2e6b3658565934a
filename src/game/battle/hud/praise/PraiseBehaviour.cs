/*
 * Shows one of several prebuilt words in a shared banner and plays its sound. RenderPraise picks
 * the word and starts the animation kept in appearance, and Hide kills that animation and fades
 * the banner out. PraiseObject.Active is the state both go by: it is set at the start and cleared
 * when either animation ends.
 */
using Game.Battle.Server;
using Game.Ui;
using Sequence = GameEngine.Sequence;

namespace Game.Battle.Hud;

/// <summary>The banner that praises a kill. A praise that comes while another is up is dropped.</summary>
public sealed class PraiseBehaviour : ViewBehaviour
{
    const float ShownSeconds = 3, AppearSeconds = 0.35f, VanishSeconds = 0.3f;

    Tween? appearance;

    /// <param name="Filled">The word.</param>
    /// <param name="Linear">The streaks behind it.</param>
    public sealed record Praise(PraiseType Type, Element Filled, Element Linear, SoundClip Clip);

    public required Element PraiseObject { get; init; }
    public required AudioSource AudioSource { get; init; }
    public required IReadOnlyList<Praise> Praises { get; init; }

    public void RenderPraise(PraiseType type)
    {
        // The banner stays active while it fades, so a praise that comes during the fade is
        // dropped too.
        if (PraiseObject.Active) return;
        foreach (var praise in Praises)
        {
            praise.Filled.Active = praise.Linear.Active = praise.Type == type;
            if (praise.Type == type) AudioSource.Clip = praise.Clip;
        }
        PraiseObject.Active = true;
        // The last run left the opacity at 0.
        PraiseObject.Opacity = 1;
        PraiseObject.Scale = 0;
        if (HiveConfig.SoundEnabled) AudioSource.Play();
        appearance = new Sequence()
            .Then(AppearSeconds, t => PraiseObject.Scale = t, Curves.OutBack)
            .At(ShownSeconds - VanishSeconds, VanishSeconds, t => PraiseObject.Opacity = 1 - t)
            .Run(PraiseObject)
            .Then(() => PraiseObject.Active = false);
    }

    /// <summary>Lets the banner vanish before its time.</summary>
    public void Hide()
    {
        if (!PraiseObject.Active) return;
        // Otherwise the old sequence would go on writing the opacity during the fade.
        appearance?.Kill();
        PraiseObject.FadeTo(0, VanishSeconds).Then(() => PraiseObject.Active = false);
    }
}
