using Quillmark.Core;
using static Quillmark.Core.QualityControl;

namespace Toybox.Core.Tests;

public sealed class QualityControlTests : IDisposable
{
    sealed class Empty : Scene
    {
        protected override void Build() { }
    }

    public QualityControlTests()
    {
        World.Start();
        Dispose();
    }

    public void Dispose()
    {
        Preferences.Delete("QualityLevel");
        Preferences.Delete("LockQuality");
        Quality.Index = 2;
    }

    static QualityControl CreateQualityControl(int? stored = null)
    {
        if (stored is { } level) Preferences.Set("QualityLevel", level);
        CreateAfterFirstScene();
        Scenes.Open(new Empty());
        return Scenes.FindFirst<QualityControl>()!;
    }

    static void Draw(QualityControl control, int pictures, float perSecond)
    {
        for (int i = 0; i < pictures; i++) control.AddFrameTime(1 / perSecond);
    }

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
    public void The_device_decides_where_nothing_is_stored(string model, string system, QualityLevels level) =>
        Assert.Equal(level, LevelFor(model, system));

    [Theory]
    [InlineData(0, QualityLevels.Low)]
    [InlineData(1, QualityLevels.Medium)]
    [InlineData(7, QualityLevels.High)]
    public void A_stored_level_holds(int stored, QualityLevels level)
    {
        CreateQualityControl(stored);
        Assert.Equal(level, QualityLevel);
        Assert.Equal((int)level, Quality.Index);
        Assert.Equal(level != QualityLevels.Low, CanShowParticles);
    }

    [Theory]
    [InlineData(20, QualityLevels.Low)]
    [InlineData(50, QualityLevels.High)]
    [InlineData(35, QualityLevels.Medium)]
    public void The_level_follows_what_the_machine_can_draw(float perSecond, QualityLevels level)
    {
        var control = CreateQualityControl(stored: 1);
        Draw(control, 100, perSecond);
        Assert.Equal(level, QualityLevel);
    }

    [Fact]
    public void A_level_that_has_held_for_long_holds_for_ever()
    {
        var control = CreateQualityControl();
        Draw(control, 599, 60);
        Assert.False(Preferences.Has("LockQuality"));
        Draw(control, 1, 60);
        Draw(control, 1000, 10);
        Assert.Equal(1, Preferences.GetInt("LockQuality"));
        Assert.Equal(QualityLevels.High, QualityLevel);

        World.Start();
        Draw(CreateQualityControl(), 1000, 10);
        Assert.Equal(QualityLevels.High, QualityLevel);
    }
}
