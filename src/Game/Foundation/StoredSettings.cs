namespace Quarvel.Corvane;

/// <summary>
/// Values that are read together, when the first of them is needed, and written together. A structure, so that a static field holds all of
/// its state.
/// </summary>
record struct StoredSettings(string Key, Action<StoredFields> Visit)
{
    bool isLoaded;

    public void LoadIfNecessary()
    {
        if (!isLoaded)
            Load();
    }

    public void Load()
    {
        isLoaded = true;
        StoredFields.Read(StoredDocument.Open(Key), Visit);
    }

    public void Save()
    {
        LoadIfNecessary();
        StoredDocument.Write(Key, StoredFields.Write(Visit));
        PlayerPrefsWrapper.Save();
    }

    /// <summary>Setting a value reads the others first, too: saving would otherwise lose them or it.</summary>
    public ref T Loaded<T>(ref T field)
    {
        LoadIfNecessary();
        return ref field;
    }
}
