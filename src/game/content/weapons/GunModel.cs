using Game.Backend;
using Game.Battle.Render;

namespace Game.Content;

/// <summary>One gun that can be owned, built and carried.</summary>
/// <param name="Number">From 1 to 30, the order in which cards count them.</param>
/// <param name="Model">What the maker calls it.</param>
public sealed record GunModel(int Number, WeaponTypes Kind, GunMaker Maker, string Model)
{
    /// <summary>The name players know it by, in English; also its key in the text catalogues.</summary>
    public string Name => $"{Maker} {Model}";

    public BulletSoundType Sound { get; } = Enum.Parse<BulletSoundType>(Model.Replace(" ", ""));

    /// <summary>The id of its card and its item at level 1, by which its figure is found.</summary>
    public string RootId { get; } = $"10{Number:00}01";
}
