using System.Runtime.CompilerServices;

namespace Game.Backend;

/// <summary>Handles a change of a model's property.</summary>
public delegate void PropertyChangedHandler(BaseNotifyPropertyChanged sender, string property);

/// <summary>The base of observable models. Views bind to one property each.</summary>
public abstract class BaseNotifyPropertyChanged
{
    public virtual event PropertyChangedHandler? PropertyChanged;

    /// <summary>Counts the changes of all properties.</summary>
    public int Revision { get; private set; }

    public void OnPropertyChanged(string property)
    {
        Revision++;
        PropertyChanged?.Invoke(this, property);
    }

    /// <summary>Sets a field and raises the change event if the value differs. Lists and records are compared by reference.</summary>
    protected bool Set<T>(ref T field, T value, [CallerMemberName] string name = "")
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return false;
        field = value;
        OnPropertyChanged(name);
        return true;
    }
}
