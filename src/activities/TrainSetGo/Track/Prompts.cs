namespace Mobbi.TrainSetGo;

/// <summary>Animation that prompts an idle player to tap a lever or boom beside the railway line.</summary>
static class Prompts
{
    public static Tweener ShakeAsPrompt(this Transform lever) =>
        lever.ShakeRotation(new(0, 0, -10), seconds: 1, vibrato: 10, randomness: 10);
}
