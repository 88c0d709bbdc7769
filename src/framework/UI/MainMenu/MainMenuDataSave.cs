using System.Text.Json;

namespace Mobbi.UI;

/// <summary>Saves and loads the order of the activities (mini-games) in the main menu, which the player can change.</summary>
public class MainMenuDataSave
{
    public static string FilePath => Files.DataFolder + "/MainMenuData";

    static string OrderPath => FilePath + "/MainMenuOrder.json";

    /// <summary>
    /// Loads the saved order of the activities in the main menu, or returns an empty array if there is none. If the file is damaged, keeps
    /// a copy and restores what can be read.
    /// </summary>
    /// <param name="knownIds">All activities. Activities that are missing from a damaged file are added at the end.</param>
    public MobbiIAPProductID[] LoadMainMenuOrder(params IEnumerable<MobbiIAPProductID> knownIds)
    {
        string path = OrderPath;
        try
        {
            if (!File.Exists(path)) return [];
            var order = Read(File.ReadAllBytes(path), out string? damage);
            return damage is null ? order : RepairOrder(order, knownIds, damage);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"[MainMenuDataSave] {path} cannot be read: {error.Message}");
            return [];
        }
    }

    /// <summary>
    /// Saves the order of the activities in the main menu. The file is written atomically, so that it is never incomplete.
    /// </summary>
    public void SaveMainMenuOrder(IEnumerable<MobbiIAPProductID> ids)
    {
        try
        {
            Directory.CreateDirectory(FilePath);
            string json = $"[{string.Join(',', ids.Select(static id => (int)id))}]";
            Files.WriteAtomic(OrderPath, System.Text.Encoding.UTF8.GetBytes(json));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"[MainMenuDataSave] The order cannot be written: {error.Message}");
        }
    }

    // Keeps a copy of the damaged file, and saves a complete order.
    MobbiIAPProductID[] RepairOrder(MobbiIAPProductID[] order, IEnumerable<MobbiIAPProductID> knownIds, string damage)
    {
        Log.Warning($"[MainMenuDataSave] {OrderPath} is damaged and is kept as {Path.GetFileName(OrderPath)}.broken: {damage}");
        Files.BackUpBroken(OrderPath);
        MobbiIAPProductID[] completeOrder = [.. order.Union(knownIds)];
        SaveMainMenuOrder(completeOrder);
        return completeOrder;
    }

    // Returns the activity IDs up to the first damaged part of the file, without duplicates.
    static MobbiIAPProductID[] Read(byte[] json, out string? damage)
    {
        var order = new List<MobbiIAPProductID>();
        damage = null;
        try
        {
            // The data is not marked as final, so that a number that is cut off at the end is not accepted.
            var reader = new Utf8JsonReader(json, isFinalBlock: false, default);
            while (reader.Read())
            {
                bool isEntry = reader.CurrentDepth == 1;
                if (!isEntry) continue;
                if (GetProductId(ref reader) is not { } id) damage = "An entry is no activity number.";
                else if (order.Contains(id)) damage = "An activity occurs twice.";
                else order.Add(id);
            }
            bool isComplete = reader.TokenType == JsonTokenType.EndArray && reader.CurrentDepth == 0;
            if (!isComplete) damage = "The list is incomplete.";
        }
        catch (JsonException error) { damage = error.Message; }
        return [.. order];
    }

    // Returns the activity ID at the reader's position, or null if the entry is not an integer.
    static MobbiIAPProductID? GetProductId(ref Utf8JsonReader reader)
    {
        if (reader.TokenType != JsonTokenType.Number) return null;
        return reader.TryGetInt32(out int number) ? (MobbiIAPProductID)number : null;
    }
}
