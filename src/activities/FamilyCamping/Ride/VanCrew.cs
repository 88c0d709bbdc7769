using AudioId = Mobbi.FamilyCamping.CampingVan.AudioId;

namespace Mobbi.FamilyCamping;

/// <summary>The family in the van on the way to the camp. The driver reacts first, and then the passengers from front to back.</summary>
sealed class VanCrew(VanTransitionCharacter driver, List<VanTransitionCharacter> passengers)
{
    /// <summary>Interval between the reactions of two figures in the van, in seconds.</summary>
    const float ReactionInterval = .15f;

    /// <summary>Sets up the figures as driver and passengers, and seats the passengers.</summary>
    public void Prepare()
    {
        driver.SetupCharacter(isDriver: true);
        foreach (var passenger in passengers) passenger.SetupCharacter(isDriver: false);
    }

    /// <summary>Coroutine in which the figures wave, one after the other.</summary>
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

    /// <summary>Coroutine in which the figures admire the rainbow.</summary>
    public IEnumerator<Wait> DelayedRainbowReactionRoutine() =>
        ReactInTurn(static character => character.RainbowReaction(), AudioId.We, firstDelay: 0, interval: .2f);

    /// <summary>
    /// Coroutine in which the figures react when the van suddenly accelerates. The driver is excited, and the passengers are surprised.
    /// </summary>
    public IEnumerator<Wait> DelayedOhReactionRoutine() => ReactInTurn(static character =>
    {
        if (character.isDriver) character.ExcitedReaction();
        else character.OhReaction();
    }, AudioId.Oh);

    /// <summary>Coroutine in which the figures giggle.</summary>
    public IEnumerator<Wait> DelayedGiggleReactionRoutine() => ReactInTurn(static character => character.Giggles(), AudioId.Giggle);

    /// <summary>Coroutine in which all figures react in turn.</summary>
    /// <param name="voice">Sound that each figure makes.</param>
    /// <param name="firstDelay">Delay between the reactions of the driver and the first passenger, in seconds.</param>
    /// <param name="interval">Delay between the reactions of two passengers, in seconds.</param>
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
