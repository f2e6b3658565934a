namespace Game.Backend;

/// <summary>A GET request that pays, takes or changes something.</summary>
public abstract class GetCommandRequest : GetHttpRequest
{
    public override bool CountsEachTime => true;
}
