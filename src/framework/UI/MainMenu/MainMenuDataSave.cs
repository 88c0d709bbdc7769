using System.Text.Json;

namespace Mobbi.UI;

/// <summary>Keeps the order in which the child has put the activities.</summary>
public class MainMenuDataSave
{
    const string FileName = "/MainMenuOrder.json";

    public static string FilePath => Files.Folder + "/MainMenuData";

    /// <summary>Empty if there is none. Of a damaged one, what is good is kept.</summary>
    public MobbiIAPProductID[] LoadMainMenuOrder()
    {
        string path = FilePath + FileName;
        try
        {
            if (!File.Exists(path)) return [];
            using var document = JsonDocument.Parse(File.ReadAllBytes(path));
            var order = new List<MobbiIAPProductID>();
            foreach (var entry in document.RootElement.EnumerateArray())
                if (entry.ValueKind == JsonValueKind.Number && entry.TryGetInt32(out int id)) order.Add((MobbiIAPProductID)id);
            if (order.Count < document.RootElement.GetArrayLength()) Log.Warning($"[MainMenuDataSave] {path} holds what is no activity.");
            if (order.Distinct().Count() == order.Count) return [.. order];
            Log.Warning($"[MainMenuDataSave] {path} names an activity twice.");
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"[MainMenuDataSave] {path} cannot be read: {error.Message}");
        }
        return [];
    }

    /// <summary>Whatever happens meanwhile, there is the old order or the new one.</summary>
    public void SaveMainMenuOrder(IEnumerable<MobbiIAPProductID> ids)
    {
        try
        {
            Directory.CreateDirectory(FilePath);
            Files.Save(FilePath + FileName, System.Text.Encoding.UTF8.GetBytes($"[{string.Join(',', ids.Select(static id => (int)id))}]"));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"[MainMenuDataSave] The order cannot be written: {error.Message}");
        }
    }
}
