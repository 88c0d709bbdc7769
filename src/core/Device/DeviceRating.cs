using System.Globalization;

namespace Quillmark.Core;

/// <summary>Estimates the initial graphics quality for a device, before any frame rate has been measured.</summary>
static class DeviceRating
{
    // Parts of lower-case device models. Slow models are checked first, since their codes begin with that of the fast ones.
    const string FastModelCode = "aft";
    static readonly string[] slowModelCodes = ["aftt", "aftrs", "aftm"];

    const string SlowTabletModel = "Amazon KFAUWI";

    // Lowest API levels of the platform for each graphics quality.
    const int MinApiLevelForHigh = 23;
    const int MinApiLevelForMedium = 21;

    /// <summary>Returns the initial graphics quality for a device.</summary>
    /// <param name="operatingSystem">Name of the operating system. On some tablets, it includes the API level, as in "API-23".</param>
    public static QualityControl.QualityLevels GetInitialLevel(string model, string operatingSystem)
    {
        string lowerCaseModel = model.ToLowerInvariant();
        if (slowModelCodes.Any(lowerCaseModel.Contains)) return QualityControl.QualityLevels.Low;
        if (lowerCaseModel.Contains(FastModelCode)) return QualityControl.QualityLevels.High;
        if (model == SlowTabletModel) return QualityControl.QualityLevels.Low;
        return ParseApiLevel(operatingSystem) switch
        {
            null or >= MinApiLevelForHigh => QualityControl.QualityLevels.High,
            >= MinApiLevelForMedium => QualityControl.QualityLevels.Medium,
            _ => QualityControl.QualityLevels.Low,
        };
    }

    static int? ParseApiLevel(string operatingSystem)
    {
        const int MaxDigits = 3;
        int dash = operatingSystem.IndexOf('-');
        if (dash < 0 || !operatingSystem[..dash].EndsWith("API", StringComparison.Ordinal)) return null;
        var digits = operatingSystem.AsSpan(dash + 1, Math.Min(MaxDigits, operatingSystem.Length - dash - 1));
        return int.TryParse(digits, CultureInfo.InvariantCulture, out int level) ? level : null;
    }
}
