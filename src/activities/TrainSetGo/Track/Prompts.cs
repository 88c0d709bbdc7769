namespace Mobbi.TrainSetGo;

/// <summary>Animation with which levers and booms along the line prompt the player.</summary>
static class Prompts
{
    public static Tweener Prompt(this Transform lever) => lever.ShakeRotation(new(0, 0, -10), 1, vibrato: 10, randomness: 10);
}
