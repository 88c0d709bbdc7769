namespace Mobbi;

/// <summary>Controller of a <see cref="BuildBlueprint"/> puzzle, which is implemented by the activity.</summary>
public interface IFreeBuildController
{
    /// <summary>Curve of the vertical scale with which a target position's highlighter appears, for a time from 0 to 1.</summary>
    KeyframeCurve HighlightAnimation { get; }

    /// <summary>Whether an object is hidden behind the user interface of the activity.</summary>
    bool Is3DObjectBehindUI(Transform target);

    /// <summary>Returns the highlighter for a brick's <see cref="FreeBuildKiroBrick.highlightChoice"/>, or null.</summary>
    SceneObject? HighlightOption(int choice);

    void PlayPromptAudio();

    void PlayExplodingAudio();

    void PlayTapAudio();

    void PlayMultiBlueprintSpawnAudio();

    void PlayAudio(SoundClip? clip);

    /// <summary>Starts a celebration. Called when the player has completed the model.</summary>
    void Celebrate();

    /// <summary>
    /// Completes the puzzle: the activity must call <see cref="BuildBlueprint.Complete"/> of the current model. Called when every target
    /// position is filled.
    /// </summary>
    void CheckOnComplete();
}
