namespace Game.Util;

/// <summary>An amount that may not be known yet, and then reads as 0.</summary>
public struct SecretLongNumber
{
    long amount;

    public long Value
    {
        readonly get => amount;
        set
        {
            amount = value;
            WasSet = true;
        }
    }

    public bool WasSet { get; private set; }

    public void ResetValue() => this = default;
}
