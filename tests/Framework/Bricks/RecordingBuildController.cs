using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Test double for the controller of a building puzzle. Records the calls that the puzzle makes, and plays no sounds.</summary>
sealed class RecordingBuildController : IFreeBuildController
{
    readonly List<string> events = [];

    /// <summary>Blueprint that is notified when all bricks are in place.</summary>
    public BuildBlueprint? Blueprint { get; set; }

    public SceneObject Highlighter { get; } = new(name: "Highlighter", parent: null, isActive: false);

    /// <summary>Whether every object counts as covered by a UI panel.</summary>
    public bool IsPanelEverywhere { get; set; }

    public KeyframeCurve HighlightAnimation => BrickCurves.Grow;

    public string TakeEvents() => events.JoinAndClear();

    public bool Is3DObjectBehindUI(Transform target) => IsPanelEverywhere;

    public SceneObject HighlightOption(int choice) => Highlighter;

    public void PlayPromptAudio() => events.Add("prompt");

    public void PlayExplodingAudio() => events.Add("bang");

    public void PlayTapAudio() => events.Add("tap");

    public void PlayMultiBlueprintSpawnAudio() => events.Add("next model");

    public void PlayAudio(SoundClip? clip) { }

    public void Celebrate() => events.Add("hurray");

    public void CheckOnComplete()
    {
        events.Add("complete");
        Blueprint!.Complete();
    }
}
