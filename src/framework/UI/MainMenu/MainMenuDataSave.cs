using System.Text.Json;

namespace Mobbi.UI;

/// <summary>Keeps the order in which the child has put the activities.</summary>
public class MainMenuDataSave
{
    const string FileName = "/MainMenuOrder.json";

    public static string FilePath => Files.Folder + "/MainMenuData";

    /// <summary>Empty if there is none. Of a damaged one, what can be read is taken, and the file is kept aside.</summary>
    /// <param name="all">Those that a damaged order lacks follow as they stand here. Otherwise what is lacking is new.</param>
    public MobbiIAPProductID[] LoadMainMenuOrder(params IEnumerable<MobbiIAPProductID> all)
    {
        string path = FilePath + FileName;
        try
        {
            if (!File.Exists(path)) return [];
            var order = Read(File.ReadAllBytes(path), out string? fault);
            if (fault is null) return order;
            Log.Warning($"[MainMenuDataSave] {path} is damaged and is kept as {Path.GetFileName(path)}.broken: {fault}");
            Files.KeepBroken(path);
            order = [.. order.Union(all)];
            SaveMainMenuOrder(order);
            return order;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"[MainMenuDataSave] {path} cannot be read: {error.Message}");
            return [];
        }
    }

    /// <summary>Whatever happens meanwhile, there is the old order or the new one.</summary>
    public void SaveMainMenuOrder(IEnumerable<MobbiIAPProductID> ids)
    {
        try
        {
            Directory.CreateDirectory(FilePath);
            Files.WriteAtomic(FilePath + FileName, System.Text.Encoding.UTF8.GetBytes($"[{string.Join(',', ids.Select(static id => (int)id))}]"));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"[MainMenuDataSave] The order cannot be written: {error.Message}");
        }
    }

    // The activities up to where it is damaged, each once.
    static MobbiIAPProductID[] Read(byte[] json, out string? fault)
    {
        var order = new List<MobbiIAPProductID>();
        fault = null;
        try
        {
            // More might follow: so a number that is cut off is not taken for another one.
            var reader = new Utf8JsonReader(json, isFinalBlock: false, default);
            while (reader.Read())
            {
                if (reader.CurrentDepth != 1) continue;
                if (reader.TokenType != JsonTokenType.Number || !reader.TryGetInt32(out int id)) fault = "It holds what is no activity.";
                else if (order.Contains((MobbiIAPProductID)id)) fault = "It names an activity twice.";
                else order.Add((MobbiIAPProductID)id);
            }
            if (reader.TokenType != JsonTokenType.EndArray || reader.CurrentDepth != 0) fault = "It is no list, or not all of one.";
        }
        catch (JsonException error) { fault = error.Message; }
        return [.. order];
    }
}
