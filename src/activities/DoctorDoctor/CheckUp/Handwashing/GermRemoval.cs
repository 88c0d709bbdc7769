namespace Mobbi.DoctorDoctor;

/// <summary>Removes the germs from the patient's hands, and pops soap bubbles, while the hands are rubbed against each other.</summary>
sealed class GermRemoval(HandwashingController game)
{
    const float MinSeconds = 3;

    /// <summary>Coroutine that ends when all germs are gone.</summary>
    public IEnumerator<Wait> RemoveWhileRubbing(Action onComplete)
    {
        float killInterval = MinSeconds / game.rightHandwashingHand.GermCount;
        float secondsSinceKill = 0;
        float secondsSincePop = 0;
        while (game.HasGerms)
        {
            if (game.IsRubbingState && secondsSinceKill >= killInterval)
            {
                secondsSinceKill = 0;
                foreach (var hand in game.Hands) hand.germController.KillGerm();
            }
            if (game.IsRubbingState && secondsSincePop >= HandwashingController.MinPopInterval && game.SoapBubbles.Count > 0)
            {
                secondsSincePop = 0;
                game.PopRandomBubble();
            }
            secondsSinceKill += Time.Delta;
            secondsSincePop += Time.Delta;
            yield return Wait.NextFrame;
        }
        onComplete();
    }
}
