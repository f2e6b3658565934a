namespace Game.Shell;

/// <summary>The scenes, by their names.</summary>
public enum SceneType { None, Root, Menu, Hive, Map1, Map2, Map3, Map4, Map5, Map6 }
