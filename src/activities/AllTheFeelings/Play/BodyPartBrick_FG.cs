using static Mobbi.FeelingGood.CharacterBuilder_FG;

namespace Mobbi.FeelingGood;

/// <summary>
/// Interchangeable body part of the giant figure: legs, torso, head or hair. Touching it swaps in the previous part of the same type.
/// </summary>
public sealed class BodyPartBrick_FG : Component
{
    /// <summary>Parent for the body part on top of this one.</summary>
    public Transform topPosition = null!;

    /// <summary>Name of the tune that plays when this head matches the face on the signpost. Empty for other body parts.</summary>
    public string celebrationAudio = "";

    public BodyPartType bodyPartType;

    protected override void OnStarted() => this.Get<MobbiTouchInput>()?.OnTouch += HandleTouch;

    void HandleTouch(PointerEvent? pointer, float data, MobbiTouchInputType type)
    {
        if (!Instance.BodyPartInteractionEnabled) return;
        Instance.ReplacePart(bodyPartType, reverseOrder: true);
    }
}
