using System.Runtime.CompilerServices;

namespace Game.Backend;

/// <summary>Hears which property of which model has changed.</summary>
public delegate void PropertyChangedHandler(BaseNotifyPropertyChanged sender, string property);

/// <summary>A model that views watch, one property each.</summary>
public abstract class BaseNotifyPropertyChanged
{
    public virtual event PropertyChangedHandler? PropertyChanged;

    public void OnPropertyChanged(string property) => PropertyChanged?.Invoke(this, property);

    /// <summary>Sets and tells what differs: numbers and texts by value, lists and records by being another object.</summary>
    protected bool Set<T>(ref T field, T value, [CallerMemberName] string name = "")
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return false;
        field = value;
        OnPropertyChanged(name);
        return true;
    }
}
