using Mobbi;

namespace Toybox.Game;

/// <summary>Idle test that lists the sounds each scene plays within a minute without any player input.</summary>
static class IdleTest
{
    const float ArrivalSeconds = 5;
    const float IdleSeconds = 60;

    public static void Run(IEnumerable<string> scenes, int seed)
    {
        foreach (string scene in scenes)
        {
            World.Start(seed);
            Scenes.Load(PlaySet.PrepareEntryScene(scene));
            World.Simulate(ArrivalSeconds);
            var statistics = new SoundStatistics();
            for (float seconds = 0; seconds < IdleSeconds; seconds += Time.FrameSeconds)
            {
                World.Step();
                statistics.Update();
            }
            var heard = statistics.Heard.ToList();
            Console.WriteLine($"{scene}: {heard.Sum(static sound => sound.Count)} sounds, {statistics.Voices} of them voices");
            foreach (var sound in heard)
                Console.WriteLine($"{sound.Count,5} {(sound.IsVoice ? "voice" : ""),-5} {sound.Loudness,4:F0} LUFS  {sound.Name}");
        }
        World.End();
    }
}
