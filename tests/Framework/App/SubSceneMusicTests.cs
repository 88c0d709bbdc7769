using Mobbi;
using R3;

namespace Toybox.Framework.Tests;

public sealed class SubSceneMusicTests : AppSoundTestBase
{
    [Fact]
    public void Ambience_fades_out_on_the_way_to_a_sub_scene_without_ambience()
    {
        var activity = CreateActivityWithMusic(firstSubScene: "A");
        var play = activity.Open().Wait(1.1f);
        Assert.Equal("farm 1.0 wind 1.0", DescribePlayingSounds(activity));

        activity.System.TransitionRight();
        play.Wait(.25f);
        Assert.Equal("farm 1.0 wind 0.5", DescribePlayingSounds(activity));

        play.WaitUntil(() => activity.IsIdle).Wait(.5f);
        Assert.Equal("farm 1.0", DescribePlayingSounds(activity));
    }

    [Fact]
    public void Music_continues_in_a_sub_scene_with_the_same_music()
    {
        var activity = CreateActivityWithMusic(firstSubScene: "A");
        var play = activity.Open().Wait(1.1f);
        var musicSource = GetPlayingSources(activity).Single(static source => source.Clip!.Name == "farm");
        float oldPosition = musicSource.Position;

        activity.System.TransitionRight();
        play.Wait(.25f).WaitUntil(() => activity.IsIdle).Wait(.5f);

        Assert.True(musicSource.IsPlaying);
        Assert.True(musicSource.Position > oldPosition + .5f);
    }

    [Fact]
    public void New_transition_during_a_fade_replaces_the_fade()
    {
        var activity = CreateActivityWithMusic(firstSubScene: "B");
        var play = activity.Open().Wait(1.1f);

        activity.System.TransitionRight();
        play.Wait(.8f).WaitUntil(() => activity.IsIdle);
        activity.System.TransitionRight();
        play.Wait(1.2f).WaitUntil(() => activity.IsIdle);

        Assert.Equal("farm 1.0 wind 1.0", DescribePlayingSounds(activity));
    }

    [Fact]
    public void Ambience_plays_without_music_if_music_is_disabled()
    {
        DisableMusic();
        var activity = new TestActivity(2);
        foreach (string name in activity.Names)
            activity.With(name, static data =>
            {
                data.musicLoop = SilentClip.Create("farm");
                data.ambientLoop = SilentClip.Create("wind");
            });
        Scenes.Load("Row");
        World.Simulate(2);

        Assert.Equal(["wind"], GetPlayingSources(activity).Select(static source => source.Clip!.Name));
    }

    /// <summary>Creates an activity with the same music in the sub-scenes A and B, and the same ambience in A and C.</summary>
    static TestActivity CreateActivityWithMusic(string firstSubScene)
    {
        SoundClip farm = SilentClip.Create("farm", seconds: 20);
        SoundClip sea = SilentClip.Create("sea", seconds: 20);
        SoundClip wind = SilentClip.Create("wind", seconds: 20);
        var activity = new TestActivity(3, system => system.initSceneName = $"Row/{firstSubScene}");
        foreach (var (name, music, ambience) in new[] { ("A", farm, wind), ("B", farm, null), ("C", sea, wind) })
        {
            activity.With(name, data =>
            {
                data.musicLoop = music;
                data.ambientLoop = ambience;
            });
        }
        return activity;
    }

    static IEnumerable<SoundSource> GetPlayingSources(TestActivity activity) =>
        activity.System.Object.GetAll<SoundSource>().Where(static source => source.IsPlaying);

    /// <summary>Returns the names and volumes of the playing sounds in alphabetical order.</summary>
    static string DescribePlayingSounds(TestActivity activity) =>
        string.Join(' ', GetPlayingSources(activity).Select(static source => $"{source.Clip} {source.Volume:F1}").Order());
}
