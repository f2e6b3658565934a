namespace Game.Util;

/// <summary>Keeps its element as large as another one below it.</summary>
public sealed class UiParentSize(Element childTransform) : Component
{
    protected override void Update()
    {
        var own = (Element)Object;
        if (own.Size != childTransform.Size) own.Size = childTransform.Size;
    }
}
