using static Mobbi.FeelingGood.CharacterBuilder_FG;

namespace Mobbi.FeelingGood;

/// <summary>
/// Body part of the giant figure: legs, body, head or hair. When touched, it is replaced by the previous body part of the same type.
/// </summary>
public sealed class BodyPartBrick_FG : Component
{
    /// <summary>Parent transform for the body part that stands on top of this body part.</summary>
    public Transform topPosition = null!;

    /// <summary>Name of the tune that is played when this head has the face on the signpost. Empty for other body parts.</summary>
    public string celebrationAudio = "";

    public BodyPartType bodyPartType;

    protected override void OnStarted() => this.Get<MobbiTouchInput>()?.OnTouch += HandleTouch;

    void HandleTouch(PointerEvent? pointer, float data, MobbiTouchInputType type)
    {
        if (!Instance.BodyPartInteractionEnabled) return;
        Instance.ReplacePart(bodyPartType, reverseOrder: true);
    }
}
