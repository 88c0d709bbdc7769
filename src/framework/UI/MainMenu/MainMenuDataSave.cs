namespace Mobbi.UI;

/// <summary>Saves and loads the order in which the player has arranged the activities (mini-games) in the main menu.</summary>
public class MainMenuDataSave
{
    public static string FilePath => Files.DataFolder + "/MainMenuData";

    static string OrderPath => FilePath + "/MainMenuOrder.json";

    /// <summary>
    /// Loads the saved order of the activities in the main menu, or an empty array if there is none. If the file is corrupt, backs it up
    /// and recovers what is readable.
    /// </summary>
    /// <param name="knownIds">All activities. Those missing from a corrupt file are appended.</param>
    public MobbiIAPProductID[] LoadMainMenuOrder(params IEnumerable<MobbiIAPProductID> knownIds)
    {
        string path = OrderPath;
        try
        {
            if (!File.Exists(path)) return [];
            var order = StoredMenuOrder.Parse(File.ReadAllBytes(path));
            return order.Damage is null ? order.Ids : RepairOrder(order, knownIds);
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
    MobbiIAPProductID[] RepairOrder(StoredMenuOrder order, IEnumerable<MobbiIAPProductID> knownIds)
    {
        Log.Warning($"[MainMenuDataSave] {OrderPath} is damaged and is kept as {Path.GetFileName(OrderPath)}.broken: {order.Damage}");
        Files.BackUpBroken(OrderPath);
        MobbiIAPProductID[] completeOrder = [.. order.Ids.Union(knownIds)];
        SaveMainMenuOrder(completeOrder);
        return completeOrder;
    }
}
