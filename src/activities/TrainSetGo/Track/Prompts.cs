namespace Mobbi.TrainSetGo;

/// <summary>How the levers and booms along the line ask to be touched.</summary>
static class Prompts
{
    public static Tweener Prompt(this Transform lever) => lever.ShakeRotation(new(0, 0, -10), 1, vibrato: 10, randomness: 10);
}
