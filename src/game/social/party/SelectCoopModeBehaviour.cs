using System.Reactive.Subjects;
using Game.Ui;

namespace Game.Social;

/// <summary>Asks a duo player whom to play with.</summary>
public sealed class SelectCoopModeBehaviour : UiNavogationItemBehaviour
{
    AsyncSubject<bool?>? choice;

    public required Button RandomDuo { get; init; }
    public required Button FriendDuo { get; init; }
    public required Button CloseButton { get; init; }

    /// <summary>Gives one answer: true for a random partner, false for a friend, null when closed without a choice.</summary>
    public IObservable<bool?> StartGameWithOutFriend()
    {
        var answer = choice = new();
        Open();
        return answer;
    }

    protected override void Created()
    {
        RandomDuo.Clicked.Listen(this, _ => CloseWith(true));
        FriendDuo.Clicked.Listen(this, _ => CloseWith(false));
        CloseButton.Clicked.Listen(this, _ => CloseWith(null));
    }

    void CloseWith(bool? isRandom)
    {
        (var answer, choice) = (choice, null);
        Close();
        answer?.OnNext(isRandom);
        answer?.OnCompleted();
    }
}
