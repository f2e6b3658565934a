namespace GameEngine;

public enum DevicePlatform { Desktop, Editor, Android, Apple }
