namespace Toybox.Engine.Tests;

static class FrameValues
{
    /// <summary>Simulates the given number of frames, and samples a value after each of them.</summary>
    public static List<float> Record(int frames, Func<float> getValue)
    {
        var values = new List<float>();
        for (int i = 0; i < frames; i++)
        {
            World.Step();
            values.Add(getValue());
        }
        return values;
    }
}
