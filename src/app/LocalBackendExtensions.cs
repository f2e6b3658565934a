using Game.Backend;
using Game.Storage;
using LocalBackend;

namespace App;

/// <summary>Joins the two halves of this process: the client and the local backend.</summary>
public static class LocalBackendExtensions
{
    /// <summary>Makes the client and its match server talk to this backend, and to no other machine.</summary>
    public static void AttachClient(this LocalBackendServer server)
    {
        Servers.SetAddress(server.Address);
        Servers.Instance.Initialize();
        Servers.AddressEchoUrl = server.Address + "ip";
        PrefsStorage.Instance.ServerToken = server.MatchServerToken;
        if (DeviceServices.Social is LocalSocialLogin social) social.TokenSource = () => server.SocialTokens.Issue();
        if (DeviceServices.Store is LocalStore store) store.ReceiptSource = server.IssueReceipt;
    }
}
