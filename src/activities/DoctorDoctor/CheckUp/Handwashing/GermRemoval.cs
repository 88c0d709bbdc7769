namespace Mobbi.DoctorDoctor;

/// <summary>Removes germs from the patient's hands, and pops soap bubbles, while the hands are rubbed together.</summary>
sealed class GermRemoval(HandwashingController controller)
{
    const float MinWashingSeconds = 3;

    /// <summary>Coroutine that gradually removes the germs while the hands are rubbed together. Ends when none is left.</summary>
    public IEnumerator<Wait> RemoveWhileRubbing(Action onComplete)
    {
        float killInterval = MinWashingSeconds / controller.rightHandwashingHand.GermCount;
        float secondsSinceKill = 0;
        float secondsSincePop = 0;
        while (controller.HasGerms)
        {
            if (controller.IsRubbingState && secondsSinceKill >= killInterval)
            {
                secondsSinceKill = 0;
                foreach (var hand in controller.Hands) hand.germController.KillGerm();
            }
            if (controller.IsRubbingState && secondsSincePop >= HandwashingController.MinPopInterval && controller.SoapBubbles.Count > 0)
            {
                secondsSincePop = 0;
                controller.PopRandomBubble();
            }
            secondsSinceKill += Time.Delta;
            secondsSincePop += Time.Delta;
            yield return Wait.NextFrame;
        }
        onComplete();
    }
}
