namespace Mobbi.UnderTheSea;

/// <summary>
/// Voices of the submarine's crew. Each exclamation cuts off the previous one. The first collision and the first cannon shot of a dive
/// scare the crew, but later ones can make them laugh.
/// </summary>
public sealed class CrewVoices : Component
{
    public SoundSource crewSfxSource = null!;
    public SoundClip crewLaughterClipLong = Sound.GetClip("vo_kid_laugh_long");
    public SoundClip crewLaughterClipShort = Sound.GetClip("vo_kid_giggle");
    public SoundClip crewExcitedClip1 = Sound.GetClip("vo_kid_wow");
    public SoundClip crewExcitedClip2 = Sound.GetClip("crew_ooos");
    public SoundClip crewSoftTouchedClip = Sound.GetClip("vo_kid_ahh");
    public SoundClip crewCheerLongClip = Sound.GetClip("crew_cheer_long");
    public SoundClip[] crewShockedClips = [Sound.GetClip("vo_kid_gasp"), Sound.GetClip("vo_kid_uh_oh")];
    public SoundClip[] coinCollectCheerClips =
        [Sound.GetClip("vo_kid_yay"), Sound.GetClip("vo_kid_woohoo"), Sound.GetClip("vo_kid_hooray")];

    readonly List<PointOfInterest> listOfFoundPintsOfInterest = [];
    bool crewWitnessedCannonShot;
    bool crewBumpedIntoWall;

    static int CoinCount => SubmarineActivityController.Instance.CoinCount;

    SoundClip RandomLaugh => GameRandom.Happens(.5f) ? crewLaughterClipShort : crewLaughterClipLong;

    public void ResetCrewReactions()
    {
        crewWitnessedCannonShot = false;
        crewBumpedIntoWall = false;
        listOfFoundPintsOfInterest.Clear();
    }

    public void ReactToWallBump()
    {
        if (!crewBumpedIntoWall) PlayClip(crewShockedClips[0]);
        else PlayClip(GameRandom.Happens(.5f) ? RandomLaugh : GameRandom.Pick(crewShockedClips));
        crewBumpedIntoWall = true;
    }

    public void ReactToCannonShot()
    {
        PlayClip(crewWitnessedCannonShot ? RandomLaugh : GameRandom.Pick(crewShockedClips));
        crewWitnessedCannonShot = true;
    }

    public void ReactToPointOfInterest(PointOfInterest point)
    {
        if (listOfFoundPintsOfInterest.Contains(point)) return;
        bool isFirst = listOfFoundPintsOfInterest.Count == 0;
        PlayClip(!isFirst && GameRandom.Happens(.5f) ? crewExcitedClip2 : crewExcitedClip1);
        listOfFoundPintsOfInterest.Add(point);
    }

    public void ReactToFoundCoin() => PlayClip(coinCollectCheerClips[CoinCount % coinCollectCheerClips.Length]);

    public void ReactToCollectedCoin()
    {
        if (CoinCount >= SubmarineActivityController.CoinsPerHunt) PlayClip(crewCheerLongClip);
    }

    public void ReactToOpenedChest() => PlayClip(crewSfxSource.Clip == crewExcitedClip1 ? crewExcitedClip2 : crewExcitedClip1);

    public void ReactToDive() => PlayClip(crewExcitedClip1);

    public void ReactToGoldFish() => PlayClip(crewSoftTouchedClip);

    void PlayClip(SoundClip clip)
    {
        crewSfxSource.Clip = clip;
        crewSfxSource.Play();
    }
}
