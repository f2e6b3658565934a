namespace Game.Ui;

/// <summary>A sound of a scene and how loud it usually is.</summary>
public sealed record StorageAudio(Sound Sound, SoundClip Clip, float DefaultVolume = 1);
