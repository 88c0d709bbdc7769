using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>Pops the remaining soap bubbles on the patient's hands while the towel rubs them.</summary>
sealed class HandDrying(HandwashingController controller)
{
    const float WipingSeconds = 2;

    HandwashingWipe Towel => controller.handwashingWipe;

    bool IsWiping => (Towel.IsDragging || Towel.IsTapping)
        && (IsTowelNear(controller.leftHandwashingHand) || IsTowelNear(controller.rightHandwashingHand));

    /// <summary>
    /// Coroutine that dries the hands. Ends when the towel has rubbed them for long enough, or when no soap bubble is left.
    /// </summary>
    public IEnumerator<Wait> DryWhileWiping(Action onComplete)
    {
        List<HandwashingSoapBubble> bubbles =
            [.. controller.SoapBubbles, .. controller.leftHandwashingHand.bubbles, .. controller.rightHandwashingHand.bubbles];
        GameRandom.Shuffle(bubbles);
        float wipedSeconds = 0;
        float secondsSincePop = 0;
        while (wipedSeconds <= WipingSeconds && bubbles.Exists(static bubble => bubble.IsAvailable))
        {
            if (IsWiping)
            {
                PlayRubbingSound();
                if (secondsSincePop >= HandwashingController.MinPopInterval)
                {
                    secondsSincePop = 0;
                    bubbles.First(static bubble => bubble.IsAvailable).Disappear();
                }
                wipedSeconds += Time.Delta;
            }
            yield return Wait.NextFrame;
            secondsSincePop += Time.Delta;
        }
        foreach (var bubble in bubbles) bubble.Disappear();
        onComplete();
    }

    static void PlayRubbingSound()
    {
        if (!Sound.IsPlaying(HandwashingController.handwashingRubSoungGroup)) Room.PlayAudio(AudioID.HandwashingWipeRub);
    }

    bool IsTowelNear(HandwashingHand hand)
    {
        const float MaxDistance = 2.5f;
        return Vector2.Distance(Towel.GetCanvasPosition(), hand.HandPosition) <= MaxDistance;
    }
}
