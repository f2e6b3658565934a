/*
 * Holds a player's ids, token, archived flag and two times.
 */
namespace Game.Backend;

public class PlayerCredentials
{
    public string? Id;
    public string? Token;
    public string? FacebookId;
    public bool Archived;
    public long CreatedAt;
    public long ActiveAt;
}
