using Quillmark.Core;
using static Quillmark.Core.QualityControl;

namespace Toybox.Core.Tests;

public sealed class DeviceQualityTests
{
    [Theory]
    [InlineData("Tablet AFTM", "Android OS 9 / API-28 (X)", QualityLevels.Low)]
    [InlineData("Tablet aftx", "Android OS 4 / API-19 (X)", QualityLevels.High)]
    [InlineData("Amazon KFAUWI", "Android OS 9 / API-28 (X)", QualityLevels.Low)]
    [InlineData("Tablet", "Android OS 6 / API-23 (X)", QualityLevels.High)]
    [InlineData("Tablet", "Android OS 5 / API-22", QualityLevels.Medium)]
    [InlineData("Tablet", "Android OS 4 / API-19 (X)", QualityLevels.Low)]
    [InlineData("Computer", "Linux 6.1.0-18 Debian", QualityLevels.High)]
    [InlineData("Computer", "Windows 11", QualityLevels.High)]
    [InlineData("Computer", "API-", QualityLevels.High)]
    public void Default_level_depends_on_the_device(string model, string system, QualityLevels level) =>
        Assert.Equal(level, DeviceRating.GetInitialLevel(model, system));
}
