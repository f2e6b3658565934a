namespace Game.Battle.Hud;

/// <summary>The words with which a kill is praised.</summary>
public enum PraiseType { Epic, Perfect, Awesome, Flawless, Amazing, Incredible }
