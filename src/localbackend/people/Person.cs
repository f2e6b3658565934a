using Game.Meta;
using LocalBackend.Store;

namespace LocalBackend.People;

/// <summary>A real or computer-run player, as the other players see them.</summary>
/// <param name="Profile">The public part of the player's record.</param>
sealed record Person(Player Profile, string Code, bool IsComputerRun, bool IsOnline, Func<Week, WeekScore> ScoreIn)
{
    public string Id => Profile.PlayerId!;

    /// <summary>The record in lists of friends and invitations. It has no timestamp, because the client stores those.</summary>
    public Player Summary => new()
    {
        PlayerId = Id, UserName = Profile.UserName, Level = Profile.Level, RatingPoints = Profile.RatingPoints, IsOnline = IsOnline,
        Code = Code,
    };
}
