namespace Mobbi;

/// <summary>What the puzzle of a model asks of the play set that it belongs to.</summary>
public interface IFreeBuildController
{
    /// <summary>How the highlighter of a spot pops up, over a time from 0 to 1.</summary>
    KeyCurve HighlightAnimation { get; }

    /// <summary>Whether it is seen where the play set's panel lies.</summary>
    bool Is3DObjectBehindUI(Transform target);

    /// <summary>The highlighter for a brick's <see cref="FreeBuildKiroBrick.highlightChoice"/>.</summary>
    SceneObject? HighlightOption(int choice);

    void PlayPromptAudio();

    void PlayExplodingAudio();

    void PlayTapAudio();

    void PlayMultiBlueprintSpawnAudio();

    void PlayAudio(SoundClip? clip);

    /// <summary>The build is done: confetti!</summary>
    void Celebrate();

    /// <summary>Every spot is filled. It answers with <see cref="BuildBlueprint.Complete"/> of the model that is being built.</summary>
    void CheckOnComplete();
}
