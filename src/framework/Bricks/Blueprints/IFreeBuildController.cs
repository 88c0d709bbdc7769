namespace Mobbi;

/// <summary>Callbacks of a <see cref="BuildBlueprint"/> puzzle that the activity implements.</summary>
public interface IFreeBuildController
{
    /// <summary>Vertical scale of a highlighter while it appears. The time is from 0 to 1.</summary>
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

    /// <summary>Called when the model is completed, for a celebration.</summary>
    void Celebrate();

    /// <summary>
    /// Called when every target position is filled. The activity then calls <see cref="BuildBlueprint.Complete"/> of the current model.
    /// </summary>
    void CheckOnComplete();
}
