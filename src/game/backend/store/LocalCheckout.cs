namespace Game.Backend;

/// <summary>The stand-in store's question whether to buy a product. Only its first answer counts.</summary>
public sealed class LocalCheckout(StoreListing listing, Action<bool> decide)
{
    bool isClosed;

    public event Action? Closed;

    public StoreListing Listing => listing;

    public void Accept() => Close(isAccepted: true);

    public void Cancel() => Close(isAccepted: false);

    /// <summary>Closes it without an answer, because another question takes its place.</summary>
    internal void Withdraw() => Close(isAccepted: null);

    void Close(bool? isAccepted)
    {
        if (isClosed) return;
        isClosed = true;
        Closed?.Invoke();
        if (isAccepted is { } answer) decide(answer);
    }
}
