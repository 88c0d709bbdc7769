namespace Mobbi.HomeSweetHome;

/// <summary>Plays the father's guitar songs and the story that the mother reads aloud.</summary>
sealed class BedtimeMusic(BaseProp guitar, PropHoldPoint guitarPoint, BaseProp book, PropHoldPoint bookPoint)
{
    static readonly string[] sounds = [SFX.hh_gbtb_romantic_tune_loop, SFX.hh_gbtb_instrumental_loop, VO.hh_parent_story_loop];

    public void PlayGuitar(string song)
    {
        HopInto(guitarPoint, guitar);
        Sound.PlayIfIdle(song, guitar.Transform);
    }

    public void ReadStory()
    {
        HopInto(bookPoint, book);
        Sound.PlayIfIdle(VO.hh_parent_story_loop, book.Transform);
    }

    /// <summary>Fades out the song and the story, and returns the guitar and the book to their places.</summary>
    public void End()
    {
        foreach (string sound in sounds) Sound.FadeOut(sound, seconds: .3f);
        guitar.Release();
        book.Release();
    }

    static void HopInto(PropHoldPoint hands, BaseProp prop) =>
        prop.TryHopToAttachPoint(hands, height: 1, duration: .5f, canBeCaught: false);
}
