using Mobbi;

namespace Toybox.Game;

/// <summary>Leaves scenes alone, and lists what is heard there in a minute.</summary>
static class Idle
{
    const float Arriving = 5, Minute = 60;

    public static void Run(IEnumerable<string> scenes, int seed)
    {
        foreach (string scene in scenes)
        {
            World.Start(seed);
            Scenes.Load(PlaySet.WayTo(scene));
            World.Run(Arriving);
            var diary = new SoundDiary();
            for (float seconds = 0; seconds < Minute; seconds += Time.Step)
            {
                World.Step();
                diary.Listen();
            }
            var heard = diary.Heard.ToList();
            Console.WriteLine($"{scene}: {heard.Sum(static sound => sound.Times)} sounds, {diary.Voices} of them voices");
            foreach (var (name, times, isVoice, loudness) in heard)
                Console.WriteLine($"{times,5} {(isVoice ? "voice" : ""),-5} {loudness,4:F0} LUFS  {name}");
        }
        World.End();
    }
}
