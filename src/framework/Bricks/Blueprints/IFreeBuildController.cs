namespace Mobbi;

/// <summary>Controller of a <see cref="BuildBlueprint"/> puzzle, implemented by the activity.</summary>
public interface IFreeBuildController
{
    /// <summary>Vertical scale of a target position's highlighter as it appears, over normalised time (0 to 1).</summary>
    KeyframeCurve HighlightAnimation { get; }

    /// <summary>Whether an object is covered by the user interface of the activity.</summary>
    bool Is3DObjectBehindUI(Transform target);

    /// <summary>
    /// Returns the highlighter with the given index (<see cref="FreeBuildKiroBrick.highlightChoice"/>), or null if there is none.
    /// </summary>
    SceneObject? HighlightOption(int choice);

    void PlayPromptAudio();

    void PlayExplodingAudio();

    void PlayTapAudio();

    void PlayMultiBlueprintSpawnAudio();

    void PlayAudio(SoundClip? clip);

    /// <summary>Starts a celebration. Called when the player has completed the model.</summary>
    void Celebrate();

    /// <summary>
    /// Called when every target position is filled. Implementations must call <see cref="BuildBlueprint.Complete"/> on the current model to
    /// end the puzzle.
    /// </summary>
    void CheckOnComplete();
}
