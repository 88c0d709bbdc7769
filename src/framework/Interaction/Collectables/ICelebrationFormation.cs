namespace Mobbi;

/// <summary>Arrangement of moving points on the screen, which the collectables follow during a celebration.</summary>
interface ICelebrationFormation
{
    /// <summary>One point for each collectable, in the order of the row.</summary>
    Transform[] Points { get; }

    /// <summary>Coroutine that sets the points in motion. They move until the celebration ends.</summary>
    IEnumerator<Wait> StartMoving();
}
