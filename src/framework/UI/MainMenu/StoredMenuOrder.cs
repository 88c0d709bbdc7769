using System.Text.Json;

namespace Mobbi.UI;

/// <summary>Saved order of the activities (mini-games) in the main menu, as read from a JSON file.</summary>
/// <param name="Ids">IDs of the activities that could be read, without duplicates. Reading stops at the first syntax error.</param>
/// <param name="Damage">Description of the last error in the file, or null if the file is intact.</param>
readonly record struct StoredMenuOrder(MobbiIAPProductID[] Ids, string? Damage)
{
    /// <summary>Parses a JSON array of activity IDs.</summary>
    public static StoredMenuOrder Parse(byte[] json)
    {
        List<MobbiIAPProductID> ids = [];
        string? damage = null;
        try
        {
            // The data is not marked as final, so that a number that is cut off at the end is not accepted.
            var reader = new Utf8JsonReader(json, isFinalBlock: false, default);
            while (reader.Read())
            {
                bool isEntry = reader.CurrentDepth == 1;
                if (!isEntry) continue;
                if (GetProductId(ref reader) is not { } id) damage = "An entry is no activity number.";
                else if (ids.Contains(id)) damage = "An activity occurs twice.";
                else ids.Add(id);
            }
            bool isComplete = reader.TokenType == JsonTokenType.EndArray && reader.CurrentDepth == 0;
            if (!isComplete) damage = "The list is incomplete.";
        }
        catch (JsonException error) { damage = error.Message; }
        return new([.. ids], damage);
    }

    // Returns the activity ID at the reader's position, or null if the entry is not an integer.
    static MobbiIAPProductID? GetProductId(ref Utf8JsonReader reader)
    {
        if (reader.TokenType != JsonTokenType.Number) return null;
        return reader.TryGetInt32(out int number) ? (MobbiIAPProductID)number : null;
    }
}
