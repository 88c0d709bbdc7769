using static Mobbi.FeelingGood.CharacterBuilder_FG;

namespace Mobbi.FeelingGood;

/// <summary>A body part of the giant figure. Touching it replaces it by the previous part of its kind.</summary>
public sealed class BodyPartBrick_FG : Component
{
    /// <summary>Parent of the next part above.</summary>
    public Transform topPosition = null!;

    /// <summary>Name of the tune that is played when this head matches the signpost. Empty for other parts.</summary>
    public string celebrationAudio = "";

    public BodyPartType bodyPartType;

    protected override void OnStarted() => this.Get<MobbiTouchInput>()?.OnTouch += HandleTouch;

    void HandleTouch(PointerEvent? pointer, float data, MobbiTouchInputType type)
    {
        if (!Instance.BodyPartInteractionEnabled) return;
        Instance.ReplacePart(bodyPartType, reverseOrder: true);
    }
}
