using System.Text;
using Game.Backend;
using Serilog;

namespace Game.Storage;

/// <summary>
/// A second copy of the account, in a file of its own. The token is the only way back to a player, so it must survive damage
/// to the preferences. The copy is written first and carries a checksum: where the two differ, a valid copy is right.
/// </summary>
public static class AccountBackup
{
    static string File => Path.Join(DataFolder.Path, "account");

    /// <summary>Writes the copy through to the disk; null removes it.</summary>
    public static void Save(Account? account)
    {
        if (account == null)
        {
            System.IO.File.Delete(File);
            return;
        }
        var json = Json.AsJsonString(account);
        if (json != ReadJson()) AtomicFile.Write(File, Encoding.UTF8.GetBytes($"{json}\n{RichCrypto.Sha256(json)}\n"), untilOnDisk: true);
    }

    /// <summary>Restores the account in the preferences from the copy, or a missing copy from the preferences.</summary>
    public static void Reconcile()
    {
        var stored = PrefsStorage.Instance.Account;
        if (ReadJson() is not { } copy)
        {
            if (stored != null) Save(stored);
        }
        else if (copy != Json.AsJsonString(stored))
        {
            Log.Warning("The stored account was lost or damaged, and is restored from its copy");
            PrefsStorage.Instance.Account = Json.FromJson<Account>(copy);
        }
    }

    static string? ReadJson() =>
        System.IO.File.Exists(File) && System.IO.File.ReadAllLines(File) is [var json, var checksum] && checksum == RichCrypto.Sha256(json)
            ? json
            : null;
}
