using Quillmark.Core;
using static Quillmark.Core.QualityControl;

namespace Toybox.Core.Tests;

public sealed class QualityControlTests
{
    public QualityControlTests() => World.Start();

    [Theory]
    [InlineData(0, QualityLevels.Low)]
    [InlineData(1, QualityLevels.Medium)]
    [InlineData(7, QualityLevels.High)]
    public void Stored_level_is_used(int stored, QualityLevels level)
    {
        CreateQualityControl(stored);
        Assert.Equal(level, QualityLevel);
        Assert.Equal((int)level, SelectedQuality.Index);
        Assert.Equal(level != QualityLevels.Low, CanShowParticles);
    }

    [Theory]
    [InlineData(20, QualityLevels.Low)]
    [InlineData(50, QualityLevels.High)]
    [InlineData(35, QualityLevels.Medium)]
    public void Level_follows_the_frame_rate(float framesPerSecond, QualityLevels level)
    {
        var control = CreateQualityControl(storedLevel: 1);
        AddFrames(control, 100, framesPerSecond);
        Assert.Equal(level, QualityLevel);
    }

    [Fact]
    public void Level_that_was_stable_for_long_is_locked()
    {
        var control = CreateQualityControl();
        AddFrames(control, 599, 60);
        Assert.False(Preferences.Has("LockQuality"));

        AddFrames(control, 1, 60);
        AddFrames(control, 1000, 10);
        Assert.Equal(1, Preferences.GetInt("LockQuality"));
        Assert.Equal(QualityLevels.High, QualityLevel);

        World.Start();
        AddFrames(CreateQualityControl(), 1000, 10);
        Assert.Equal(QualityLevels.High, QualityLevel);
    }

    static QualityControl CreateQualityControl(int? storedLevel = null)
    {
        if (storedLevel is { } level) Preferences.Set("QualityLevel", level);
        CreateAfterFirstScene();
        Scenes.Open(new EmptyScene());
        return Scenes.FindFirst<QualityControl>()!;
    }

    static void AddFrames(QualityControl control, int count, float framesPerSecond)
    {
        for (int i = 0; i < count; i++) control.AddFrameTime(1 / framesPerSecond);
    }
}
