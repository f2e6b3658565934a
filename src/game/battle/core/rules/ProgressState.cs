namespace Game.Battle.Core;

/// <summary>The progress of an action that takes time, such as crafting, healing, mounting, spraying, firing or opening.</summary>
public enum ProgressState : byte { Start = 1, Cancel = 2, Done = 4 }
