namespace Mobbi.Test;

/// <summary>Component that switches through all facial expressions of a head with the up and down keys.</summary>
public sealed class ExpressionTester : Component
{
    static readonly string[] expressionNames =
    [
        "Smiling", "Brave", "Cool", "Heroic", "Confident", "Cheeky", "Excited", "Mischievous",
        "Happy", "Shy", "Embarrassed", "Grumpy", "Laughing", "Screaming", "EmbarrassedRed", "Angry",
        "ScaredNervous", "Hungry", "Sleeping", "Pleased", "InLove", "Silly", "Winking", "Laughing2",
        "Singing", "Sad", "Tearful", "SickWithThermometer", "Thoughtful", "Surprised", "Yawning", "Sick",
    ];

    public Transform faceExpressionTracker = null!;

    int expressionCount;

    // Updates before the head reads the position of the expression tracker.
    protected override int Order => -1;

    Vector3 Position => HumanExpression.FromCell(expressionCount % 4, expressionCount / 4);

    protected override void OnUpdate()
    {
        int step = 0;
        if (Keyboard.WasPressed(Key.Up)) step = -1;
        else if (Keyboard.WasPressed(Key.Down)) step = 1;
        if (step == 0) return;
        expressionCount = (expressionCount + step + expressionNames.Length) % expressionNames.Length;
        Log.Info($"{expressionNames[expressionCount]}: Vector3({Position.X}, {Position.Y}, {Position.Z})");
    }

    protected override void OnLateUpdate() => faceExpressionTracker.LocalPosition = Position;
}
