using Quillmark.Device;

namespace Quillmark.Core;

/// <summary>
/// Adapts the graphics quality to the device: at first by its model, then by the measured frame rate. Locks the level once it is stable.
/// </summary>
public sealed class QualityControl : Component
{
    /// <summary>Graphics quality levels. Their values match <see cref="SelectedQuality.Index"/>.</summary>
    public enum QualityLevels { Low, Medium, High }

    // Fraction by which the smoothed frame duration approaches the duration of the latest frame.
    const float FrameTimeSmoothing = .1f;

    // Absolute value of frameScore at which the graphics quality changes.
    const int switchThreshold = 60;

    const int highTargetFPS = 45;
    const int lowTargetFPS = 25;

    // Number of consecutive stable frames after which the graphics quality is locked.
    const int lockInFrameTarget = 600;

    // Interval at which unused assets are released, in seconds.
    const float timeBetweenGarbageCollections = 30;

    // Maximum time until unused assets are released after ForceGarbageCollection, in seconds.
    const float MaxForcedDelay = 3;

    const string QualityLevelKey = "QualityLevel";
    const string LockQualityKey = "LockQuality";

    static float timeToNextGarbage = timeBetweenGarbageCollections;

    // Smoothed duration of a frame, in seconds.
    float deltaTime;

    // Score that determines when the quality level changes. Rises with each fast frame and falls with each slow one.
    int frameScore;
    int stableFrames;
    bool lockQuality;
    ActivityFrameTimes? frameTimes;

    static QualityControl() => World.Ended += () =>
    {
        QualityLevel = QualityLevels.High;
        timeToNextGarbage = timeBetweenGarbageCollections;
    };

    public static QualityLevels QualityLevel { get; private set; } = QualityLevels.High;

    public static bool CanShowParticles => QualityLevel > QualityLevels.Low;

    /// <summary>Creates the quality control once the first scene has loaded.</summary>
    public static void CreateAfterFirstScene()
    {
        Scenes.SceneLoaded += CreateOnce;

        static void CreateOnce(Scene scene)
        {
            Scenes.SceneLoaded -= CreateOnce;
            Create();
        }
    }

    public static void Create() => new SceneObject(name: "QualityControl").Add<QualityControl>();

    public static void ForceGarbageCollection(string msg)
    {
        Log.Info($"[GarbageCollector Info] ForceGarbageCollection {msg}");
        timeToNextGarbage = MathF.Min(timeToNextGarbage, MaxForcedDelay);
    }

    public static void ForceGarbageCollectionImmediate(string msg)
    {
        Log.Info($"[GarbageCollector Info] ForceGarbageCollectionImmediate {msg}");
        timeToNextGarbage = 0;
    }

    public void SetLowQuality() => SetLevel(QualityLevels.Low);

    public void SetMediumQuality() => SetLevel(QualityLevels.Medium);

    public void SetHighQuality() => SetLevel(QualityLevels.High);

    /// <summary>Restores the saved graphics quality, or selects a level that suits the device if none is saved.</summary>
    public void AutoDetectQuality()
    {
        QualityLevel = QualityLevels.High;
        lockQuality = Preferences.GetInt(LockQualityKey) > 0;
        Log.Info($"Quality Control Device information: OS {DeviceInfo.OperatingSystem} Device Model {DeviceInfo.Model} "
            + $"Devie Name {DeviceInfo.Name}");
        bool hasStoredLevel = Preferences.Has(QualityLevelKey);
        SetLevel(hasStoredLevel ? GetStoredLevel() : DeviceRating.GetInitialLevel(DeviceInfo.Model, DeviceInfo.OperatingSystem));
    }

    public void DidReceiveMemoryWarning(string msg)
    {
        timeToNextGarbage = 0;
        UnusedMemory.Release();
    }

    /// <summary>Coroutine that unloads unused assets periodically, or sooner after <see cref="ForceGarbageCollection"/>.</summary>
    public static IEnumerator<Wait> CollectGarbage()
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            timeToNextGarbage--;
            if (timeToNextGarbage > 0) continue;
            double start = Time.UnscaledNow;
            Log.Info("[GarbageCollector Info] Collecting garbage...");
            Log.Info($"[GarbageCollector Info] Unloading Unused Assets at time: {start}");
            Assets.ReleaseUnused();
            yield return Wait.NextFrame;
            Log.Info($"[GarbageCollector Info] Completed Unloading assets, took: {Time.UnscaledNow - start}");
            timeToNextGarbage = timeBetweenGarbageCollections;
        }
    }

    protected override void OnCreated()
    {
        LogPipelines();
        AutoDetectQuality();
        Object.KeepAcrossScenes();
        frameTimes = new(AddFrameTime);
        UnusedMemory.Release();
    }

    protected override void OnDestroyed() => frameTimes?.Dispose();

    /// <summary>
    /// Adds a frame time to the smoothed frame rate. Raises or lowers the graphics quality if the frame rate stays high or low for a while.
    /// </summary>
    internal void AddFrameTime(float seconds)
    {
        deltaTime += (seconds - deltaTime) * FrameTimeSmoothing;
        if (lockQuality) return;
        UpdateFrameScore(fps: 1 / deltaTime);
        if (stableFrames >= lockInFrameTarget) LockLevel();
        if (frameScore >= switchThreshold) SetLevel(QualityLevel + 1);
        else if (frameScore <= -switchThreshold) SetLevel(QualityLevel - 1);
    }

    void UpdateFrameScore(float fps)
    {
        if (fps >= highTargetFPS && QualityLevel < QualityLevels.High) frameScore++;
        else if (fps <= lowTargetFPS && QualityLevel > QualityLevels.Low) frameScore--;
        else frameScore -= Math.Sign(frameScore);
        stableFrames = frameScore == 0 ? stableFrames + 1 : 0;
    }

    void LockLevel()
    {
        lockQuality = true;
        Preferences.Set(LockQualityKey, 1);
    }

    // An invalid value counts as high quality.
    static QualityLevels GetStoredLevel()
    {
        var stored = (QualityLevels)Preferences.GetInt(QualityLevelKey);
        return stored is QualityLevels.Low or QualityLevels.Medium ? stored : QualityLevels.High;
    }

    void SetLevel(QualityLevels level)
    {
        Log.Info($"Quality Level set to {level}");
        frameScore = 0;
        QualityLevel = level;
        SelectedQuality.Index = (int)level;
        Preferences.Set(QualityLevelKey, (int)level);
        LogPipelines();
    }

    // All quality levels use the same render pipeline.
    static void LogPipelines()
    {
        Log.Info("The default render pipeline is the Built-in Render Pipeline");
        Log.Info("No override render pipeline exists for the current quality level");
        Log.Info("The active render pipeline is the default render pipeline");
        Log.Info("The active render pipeline is the Built-in Render Pipeline");
    }
}
