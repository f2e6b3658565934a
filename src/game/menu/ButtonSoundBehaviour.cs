using System.Reactive.Linq;

namespace Game.Menu;

/// <summary>Plays the click for every button of the menu whose own listeners have not played it.</summary>
public sealed class ButtonSoundBehaviour : Component
{
    protected override void Created() => Element.AnyClicked.Where(element => element is Button).Listen(this, _ => MenuSound.Click());
}
