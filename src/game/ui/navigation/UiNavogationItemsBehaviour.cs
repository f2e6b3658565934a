/*
 * Keeps the open children of one container on a stack and carries an opening up the tree. Open on
 * an item calls ChildOpened on its parent, which hides the old top, pushes the child and then
 * opens itself in its own parent, up to the root; popups go straight onto the root's stack.
 * Screens must have been registered through AddedChild first.
 */
namespace Game.Ui;

/// <summary>A navigation item that contains others. Its open items form a stack, of which the top one is visible.</summary>
public class UiNavogationItemsBehaviour : UiNavogationItemBehaviour
{
    readonly List<UiNavogationItemBehaviour> children = [];
    readonly Stack<UiNavogationItemBehaviour> navigateStack = [];

    static UiNavogationItemsBehaviour() => GameLoop.ResetParts += () => UpdatedNavigationTree = null;

    /// <summary>Some container's stack has changed.</summary>
    public static event Action? UpdatedNavigationTree;

    public UiNavogationItemBehaviour? CurrentItem => navigateStack.TryPeek(out var top) ? top : null;

    /// <summary>The deepest open item, or this container when none is open.</summary>
    public UiNavogationItemBehaviour DeepCurrentItem
    {
        get
        {
            UiNavogationItemBehaviour item = this;
            while (item is UiNavogationItemsBehaviour { CurrentItem: { } top }) item = top;
            return item;
        }
    }

    public UiNavogationItemsBehaviour? DeepParent => DeepCurrentItem.Parent;

    public UiNavogationItemsBehaviour Root => Parent?.Root ?? this;

    public void AddedChild(UiNavogationItemBehaviour child) => children.Add(child);

    public void ChildOpened(UiNavogationItemBehaviour child)
    {
        // Done first, so that on the root the screen below is the top again before the child is
        // compared with it.
        ClosePopupIfPosible();
        if (child.IsPopup)
        {
            // The screens below come first: opening them would close the popup.
            if (!IsOpen) Open();
            Root.Push(child);
            return;
        }
        if (child != CurrentItem && children.Contains(child))
        {
            CurrentItem?.SetActive(false);
            Push(child);
        }
        if (!IsOpen) Open();
    }

    public void ChildClosed(UiNavogationItemBehaviour child)
    {
        // Also ends the nested call: the loop below pops an item before closing it, and that Close
        // comes back here.
        if (!navigateStack.Contains(child)) return;
        UiNavogationItemBehaviour top;
        do
        {
            top = navigateStack.Pop();
            top.SetActive(false);
            // With A, B, C on the stack, closing A closes C and B in full; A's own Close is
            // already running.
            if (top != child) top.Close();
            CurrentItem?.SetActive(true);
        }
        while (top != child);
        UpdatedNavigationTree?.Invoke();
    }

    public override void SetActive(bool isActive)
    {
        foreach (var item in navigateStack.ToArray()) item.SetActive(isActive);
        base.SetActive(isActive);
    }

    public override void Close()
    {
        ClosePopupIfPosible();
        // Walks a copy, because each Close pops from the stack.
        foreach (var item in navigateStack.ToArray()) item.Close();
        base.Close();
    }

    /// <summary>Closes the deepest open item.</summary>
    public virtual void NavigateBack() => DeepCurrentItem.Close();

    void ClosePopupIfPosible()
    {
        // A popup may itself be a container: opening a child in it must not close it, and its own
        // Close must not start again.
        if (Root.CurrentItem is { IsPopup: true } popup && popup != this) popup.Close();
    }

    void Push(UiNavogationItemBehaviour child)
    {
        navigateStack.Push(child);
        child.SetActive(true);
        UpdatedNavigationTree?.Invoke();
    }
}
