namespace Toybox;

/// <summary>
/// Persistent key-value store for integers, floats and strings. Changes are written to disk immediately. Several instances of the program
/// can share the file, since each writes only its own changes.
/// </summary>
public static class Preferences
{
    static readonly Lock gate = new();
    static readonly List<Action<PreferenceTable>> unsaved = [];
    static PreferenceTable? table;
    static bool hasFailed;

    static PreferenceTable Table => table ??= Load();

    internal static string[] FloatNames
    {
        get
        {
            lock (gate) return [.. Table.Floats.Keys];
        }
    }

    public static int GetInt(string name, int defaultValue = 0)
    {
        lock (gate) return Table.Ints.GetValueOrDefault(name, defaultValue);
    }

    public static float GetFloat(string name, float defaultValue = 0)
    {
        lock (gate) return Table.Floats.GetValueOrDefault(name, defaultValue);
    }

    public static string GetString(string name, string defaultValue = "")
    {
        lock (gate) return Table.Texts.GetValueOrDefault(name, defaultValue);
    }

    public static void Set(string name, int value) => Change(table => table.Set(name, value));

    public static void Set(string name, float value) => Change(table => table.Set(name, value));

    public static void Set(string name, string value) => Change(table => table.Set(name, value));

    /// <summary>
    /// Increases a stored integer by an amount, including changes by other instances of the program. A missing value counts as 0.
    /// </summary>
    public static void Increase(string name, int amount) =>
        Change(table => table.Set(name, table.Ints.GetValueOrDefault(name) + amount));

    public static void Increase(string name, float amount) =>
        Change(table => table.Set(name, table.Floats.GetValueOrDefault(name) + amount));

    public static bool Has(string name)
    {
        lock (gate) return Table.Has(name);
    }

    public static void Delete(string name) => Change(table => table.Remove(name));

    public static void DeleteAll() => Change(static table => table.Clear());

    /// <summary>
    /// Retries changes that could not be written earlier, for example because the disk was full. All other changes are already on disk.
    /// </summary>
    public static void Save()
    {
        lock (gate)
        {
            if (unsaved.Count == 0) return;
            try
            {
                table = PreferenceFile.Update(unsaved);
                unsaved.Clear();
                hasFailed = false;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                ReportFailure("written", error);
            }
        }
    }

    /// <summary>Discards the cached values, so that the file is reloaded on next use.</summary>
    internal static void ClearCache()
    {
        lock (gate)
        {
            table = null;
            unsaved.Clear();
            hasFailed = false;
        }
    }

    // Writes even if the value seems unchanged, since another instance may have stored another value.
    static void Change(Action<PreferenceTable> change)
    {
        lock (gate)
        {
            change(Table);
            unsaved.Add(change);
            Save();
        }
    }

    static PreferenceTable Load()
    {
        try { return PreferenceFile.Read(); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            ReportFailure("read", error);
            return new();
        }
    }

    static void ReportFailure(string operation, Exception error)
    {
        if (!hasFailed) Log.Error($"[Preferences] {PreferenceFile.FullPath} cannot be {operation}: {error.Message}");
        hasFailed = true;
    }
}
