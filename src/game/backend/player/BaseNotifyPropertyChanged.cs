namespace Game.Backend;

/// <summary>Hears which property of which model has changed.</summary>
public delegate void PropertyChangedHandler(BaseNotifyPropertyChanged sender, string property);

/// <summary>A model that views watch, one property each.</summary>
public abstract class BaseNotifyPropertyChanged
{
    public virtual event PropertyChangedHandler? PropertyChanged;

    public void OnPropertyChanged(string property) => PropertyChanged?.Invoke(this, property);
}
