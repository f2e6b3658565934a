using Game.Ui;

namespace Game.Loadout;

/// <summary>The elements that every view of a weapon card has, however it arranges them.</summary>
public sealed record CardParts(Plate Background, Image Art, Label NameText, Label LevelText, Bar Progress, SceneObject NewLabel);
