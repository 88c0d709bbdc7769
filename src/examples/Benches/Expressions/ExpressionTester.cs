namespace Mobbi.Test;

/// <summary>Cycles through a head's facial expressions with the up and down arrow keys.</summary>
public sealed class ExpressionTester : Component
{
    static readonly string[] expressionNames =
    [
        "Smiling", "Brave", "Cool", "Heroic", "Confident", "Cheeky", "Excited", "Mischievous",
        "Happy", "Shy", "Embarrassed", "Grumpy", "Laughing", "Screaming", "EmbarrassedRed", "Angry",
        "ScaredNervous", "Hungry", "Sleeping", "Pleased", "InLove", "Silly", "Winking", "Laughing2",
        "Singing", "Sad", "Tearful", "SickWithThermometer", "Thoughtful", "Surprised", "Yawning", "Sick",
    ];

    // Number of columns in the face atlas. The list of names has the same order as the cells of the atlas.
    const int AtlasColumns = 4;

    public Transform faceExpressionTracker = null!;

    int expressionCount;

    // Update order: before the head, which reads the position of the expression tracker.
    protected override int Order => -1;

    /// <summary>
    /// Local position of the expression tracker for the current expression. The head reads its expression from this position.
    /// </summary>
    Vector3 TrackerPosition => HumanExpression.FromCell(expressionCount % AtlasColumns, expressionCount / AtlasColumns);

    protected override void OnUpdate()
    {
        int step = 0;
        if (Keyboard.WasPressed(Key.Up)) step = -1;
        else if (Keyboard.WasPressed(Key.Down)) step = 1;
        if (step == 0) return;
        expressionCount = (expressionCount + step + expressionNames.Length) % expressionNames.Length;
        Log.Info($"{expressionNames[expressionCount]}: Vector3({TrackerPosition.X}, {TrackerPosition.Y}, {TrackerPosition.Z})");
    }

    protected override void OnLateUpdate() => faceExpressionTracker.LocalPosition = TrackerPosition;
}
