namespace Mobbi.UnderTheSea;

/// <summary>
/// Voices of the submarine crew. Each exclamation replaces the previous one. The first collision and the first cannon shot of a dive
/// frighten the crew; later ones can make it laugh.
/// </summary>
public sealed class CrewVoices : Component
{
    public SoundSource crewSfxSource = null!;
    public SoundClip crewLaughterClipLong = Sound.Clip("vo_kid_laugh_long");
    public SoundClip crewLaughterClipShort = Sound.Clip("vo_kid_giggle");
    public SoundClip crewExcitedClip1 = Sound.Clip("vo_kid_wow");
    public SoundClip crewExcitedClip2 = Sound.Clip("crew_ooos");
    public SoundClip crewSoftTouchedClip = Sound.Clip("vo_kid_ahh");
    public SoundClip crewCheerLongClip = Sound.Clip("crew_cheer_long");
    public SoundClip[] crewShockedClips = [Sound.Clip("vo_kid_gasp"), Sound.Clip("vo_kid_uh_oh")];
    public SoundClip[] coinCollectCheerClips = [Sound.Clip("vo_kid_yay"), Sound.Clip("vo_kid_woohoo"), Sound.Clip("vo_kid_hooray")];

    readonly List<PointOfInterest> listOfFoundPintsOfInterest = [];
    bool crewWitnessedCannonShot;
    bool crewBumpedIntoWall;

    static int CoinCount => SubmarineActivityController.Instance.CoinCount;

    SoundClip RandomLaugh => Chance.Happens(.5f) ? crewLaughterClipShort : crewLaughterClipLong;

    public void ResetCrewReactions()
    {
        crewWitnessedCannonShot = false;
        crewBumpedIntoWall = false;
        listOfFoundPintsOfInterest.Clear();
    }

    public void CrewBumpedIntoWall()
    {
        if (!crewBumpedIntoWall) Call(crewShockedClips[0]);
        else Call(Chance.Happens(.5f) ? RandomLaugh : Chance.Pick(crewShockedClips));
        crewBumpedIntoWall = true;
    }

    public void CrewWitnessedCannonShot()
    {
        Call(crewWitnessedCannonShot ? RandomLaugh : Chance.Pick(crewShockedClips));
        crewWitnessedCannonShot = true;
    }

    public void CrewFoundSomethingInteresting(PointOfInterest point)
    {
        if (listOfFoundPintsOfInterest.Contains(point)) return;
        bool isFirst = listOfFoundPintsOfInterest.Count == 0;
        Call(!isFirst && Chance.Happens(.5f) ? crewExcitedClip2 : crewExcitedClip1);
        listOfFoundPintsOfInterest.Add(point);
    }

    public void CrewFoundCoin() => Call(coinCollectCheerClips[CoinCount % coinCollectCheerClips.Length]);

    public void CrewCollectedCoin()
    {
        if (CoinCount >= SubmarineActivityController.CoinsPerHunt) Call(crewCheerLongClip);
    }

    public void CrewOpenedChest() => Call(crewSfxSource.Clip == crewExcitedClip1 ? crewExcitedClip2 : crewExcitedClip1);

    public void CrewDivedIn() => Call(crewExcitedClip1);

    public void CrewFoundGoldFish() => Call(crewSoftTouchedClip);

    void Call(SoundClip clip)
    {
        crewSfxSource.Clip = clip;
        crewSfxSource.Play();
    }
}
