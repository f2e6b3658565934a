namespace Game.Ui;

/// <summary>A scene's sound with its default volume.</summary>
public sealed record StorageAudio(Sound Sound, SoundClip Clip, float DefaultVolume = 1);
