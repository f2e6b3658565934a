namespace Game.Storage;

/// <summary>Marks records that may be stored like a plain value; they become JSON.</summary>
public interface IJsonSerializable;
