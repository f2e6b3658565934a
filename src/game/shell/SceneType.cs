namespace Game.Shell;

/// <summary>All scenes. Each is registered under its member's name.</summary>
public enum SceneType { None, Root, Menu, Hive, Map1, Map2, Map3, Map4, Map5, Map6 }
