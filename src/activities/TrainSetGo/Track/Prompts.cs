namespace Mobbi.TrainSetGo;

/// <summary>Animation for idle prompts, which invites the player to tap a lever or a boom beside the railway line.</summary>
static class Prompts
{
    public static Tweener ShakeAsPrompt(this Transform lever) =>
        lever.ShakeRotation(new(0, 0, -10), seconds: 1, vibrato: 10, randomness: 10);
}
