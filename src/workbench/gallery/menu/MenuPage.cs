using Game.Battle.Core;
using Game.Ui;
using GameEngine;
using LocalBackend.Store;
using Workbench.Match;

namespace Workbench.Gallery;

/// <summary>The real menu on a real local backend, with a made-up player. A page arranges the player and then opens its screen.</summary>
public abstract class MenuPage : GalleryPage
{
    /// <summary>Long enough that a reply never comes within the frame of its request, as in the real game.</summary>
    const double ReplySeconds = 0.01;

    public Sandbox Sandbox { get; private set; } = null!;

    /// <summary>A test's changes to the stored player, after the page's own.</summary>
    internal Action<SavedPlayer>? Edit { get; init; }

    protected static RootMenuNavigationBehaviour Menu => RootMenuNavigationBehaviour.Instance!;

    protected virtual int Level => 12;

    /// <summary>Whether the player is a new one, with the onboarding still before him.</summary>
    protected virtual bool IsNewcomer => false;

    /// <summary>Whether the popup queue may show its greetings.</summary>
    protected virtual bool Greets => false;

    /// <summary>Loads the menu and lets its requests finish.</summary>
    public override void Prepare()
    {
        Sandbox = CreateSandbox();
        Sandbox.EditPlayer(saved =>
        {
            if (!IsNewcomer) SamplePlayer.Seasoned(saved, Level);
            Arrange(saved);
            Edit?.Invoke(saved);
        });
        if (!IsNewcomer) SamplePlayer.RememberSeason(Sandbox.StoredPlayer);
        if (!Greets) GameMeta.SettingsDef.PopupOrder.Windows = [];
        BeforeMenu();
        Sandbox.Latency = ReplySeconds;
        Sandbox.OpenMenu();
    }

    public sealed override void Open(Scene scene) => Show();

    /// <summary>A page that goes on into a battle needs a <see cref="HostedMatch"/>.</summary>
    protected virtual Sandbox CreateSandbox() => new(IsNewcomer);

    /// <summary>Changes the stored player, who has played 41 matches and has some money.</summary>
    private protected virtual void Arrange(SavedPlayer saved) { }

    /// <summary>For stored preferences, remote values and failing routes that the menu must find when it starts.</summary>
    protected virtual void BeforeMenu() { }

    /// <summary>Opens the page's screen.</summary>
    protected virtual void Show() { }

    protected static T Find<T>() where T : Component => Scenes.FindComponent<T>(alsoInactive: true)!;
}
