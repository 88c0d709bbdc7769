using AudioId = Mobbi.FamilyCamping.CampingVan.AudioId;

namespace Mobbi.FamilyCamping;

/// <summary>Family in the van on the drive to the camp. The driver reacts first, followed by the passengers from front to back.</summary>
sealed class VanCrew(VanTransitionCharacter driver, List<VanTransitionCharacter> passengers)
{
    /// <summary>Delay between the reactions of successive characters, in seconds.</summary>
    const float ReactionInterval = .15f;

    /// <summary>Sets up the driver and the passengers, and seats the passengers.</summary>
    public void Prepare()
    {
        driver.SetupCharacter(isDriver: true);
        foreach (var passenger in passengers) passenger.SetupCharacter(isDriver: false);
    }

    /// <summary>Coroutine that makes the characters wave one after another.</summary>
    public IEnumerator<Wait> GreetingRoutine()
    {
        yield return Wait.Seconds(1);
        driver.WaveSit();
        foreach (var passenger in passengers)
        {
            yield return Wait.Seconds(ReactionInterval);
            passenger.WaveSit();
        }
    }

    /// <summary>Coroutine that makes the characters admire the rainbow one after another.</summary>
    public IEnumerator<Wait> DelayedRainbowReactionRoutine() =>
        ReactInTurn(static character => character.RainbowReaction(), AudioId.We, firstDelay: 0, interval: .2f);

    /// <summary>
    /// Coroutine that makes the characters react to a burst of speed: the driver is excited, and the passengers are surprised.
    /// </summary>
    public IEnumerator<Wait> DelayedOhReactionRoutine() => ReactInTurn(static character =>
    {
        if (character.isDriver) character.ExcitedReaction();
        else character.OhReaction();
    }, AudioId.Oh);

    /// <summary>Coroutine that makes the characters giggle one after another.</summary>
    public IEnumerator<Wait> DelayedGiggleReactionRoutine() => ReactInTurn(static character => character.Giggles(), AudioId.Giggle);

    /// <summary>Coroutine that makes the driver and then each passenger react.</summary>
    /// <param name="voice">Name of the sound that each character makes.</param>
    /// <param name="firstDelay">Delay between the driver's reaction and that of the first passenger, in seconds.</param>
    /// <param name="interval">Delay between the reactions of successive passengers, in seconds.</param>
    IEnumerator<Wait> ReactInTurn(Action<VanTransitionCharacter> react, string voice, float firstDelay = ReactionInterval,
        float interval = ReactionInterval)
    {
        React(driver);
        if (firstDelay > 0) yield return Wait.Seconds(firstDelay);
        foreach (var passenger in passengers)
        {
            React(passenger);
            yield return Wait.Seconds(interval);
        }

        void React(VanTransitionCharacter character)
        {
            react(character);
            Sound.RaiseEvent(voice, character.Transform);
        }
    }
}
