namespace Game.Battle.Core;

/// <summary>Where a deed that takes time stands: crafting, healing, mounting, drawing, firing, opening.</summary>
public enum ProgressState : byte { Start = 1, Cancel = 2, Done = 4 }
