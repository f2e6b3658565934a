namespace Game.Storage;

/// <summary>Marks records that can be stored as a preference, in JSON.</summary>
public interface IJsonSerializable;
