using System.Text.Json;

namespace Toybox;

/// <summary>
/// Small values that outlast the program: whole numbers, numbers and texts, each under its own name. Every change is on disk when the
/// call returns.
/// </summary>
public static class Preferences
{
    static readonly Lock gate = new();
    static PreferenceTable? table;
    static bool isUnsaved, isUntouchable;

    static string FilePath => Path.Combine(Files.Folder, "preferences.json");

    internal static string[] FloatNames
    {
        get
        {
            lock (gate) return [.. Table.Floats.Keys];
        }
    }

    public static int GetInt(string name, int otherwise = 0)
    {
        lock (gate) return Table.Ints.GetValueOrDefault(name, otherwise);
    }

    public static float GetFloat(string name, float otherwise = 0)
    {
        lock (gate) return Table.Floats.GetValueOrDefault(name, otherwise);
    }

    public static string GetText(string name, string otherwise = "")
    {
        lock (gate) return Table.Texts.GetValueOrDefault(name, otherwise);
    }

    public static void Set(string name, int value) => Set(static table => table.Ints, name, value);

    public static void Set(string name, float value) => Set(static table => table.Floats, name, value);

    public static void Set(string name, string value) => Set(static table => table.Texts, name, value);

    public static bool Has(string name)
    {
        lock (gate) return Table.Has(name);
    }

    public static void Delete(string name)
    {
        lock (gate)
            if (Table.Remove(name)) Write();
    }

    public static void DeleteAll()
    {
        lock (gate)
        {
            table = new();
            Write();
        }
    }

    /// <summary>Tries again what could not be written, for instance because the disk was full.</summary>
    public static void Save()
    {
        lock (gate)
            if (isUnsaved) Write();
    }

    /// <summary>The next question reads the file again.</summary>
    internal static void Forget()
    {
        lock (gate) (table, isUnsaved, isUntouchable) = (null, false, false);
    }

    static PreferenceTable Table => table ??= Read();

    static void Set<T>(Func<PreferenceTable, Dictionary<string, T>> kind, string name, T value)
    {
        lock (gate)
        {
            var values = kind(Table);
            if (values.TryGetValue(name, out var old) && EqualityComparer<T>.Default.Equals(old, value)) return;
            // A name has one value, of the kind that was set last.
            Table.Remove(name);
            values[name] = value;
            Write();
        }
    }

    static PreferenceTable Read()
    {
        string path = FilePath;
        try
        {
            if (!File.Exists(path)) return new();
            return JsonSerializer.Deserialize(File.ReadAllBytes(path), PreferenceFormat.Default.PreferenceTable)
                ?? throw new JsonException("It is empty.");
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"[Preferences] {path} cannot be read and is kept as {Path.GetFileName(path)}.broken: {error.Message}");
            SetAside(path);
            return new();
        }
    }

    static void SetAside(string path)
    {
        try { File.Move(path, path + ".broken", overwrite: true); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // What can be neither read nor moved may be sound, so it is not written over.
            isUntouchable = true;
        }
    }

    static void Write()
    {
        if (isUntouchable) return;
        try
        {
            Files.Save(FilePath, JsonSerializer.SerializeToUtf8Bytes(Table, PreferenceFormat.Default.PreferenceTable));
            isUnsaved = false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            if (!isUnsaved) Log.Error($"[Preferences] {FilePath} cannot be written: {error.Message}");
            isUnsaved = true;
        }
    }
}
