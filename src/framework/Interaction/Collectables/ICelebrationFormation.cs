namespace Mobbi;

/// <summary>Formation of moving points on the screen that the collectables follow during a celebration.</summary>
interface ICelebrationFormation
{
    /// <summary>Points of the formation, one per collectable, in the order of the row.</summary>
    Transform[] Points { get; }

    /// <summary>Coroutine that sets the points of the formation in motion. They move until the celebration ends.</summary>
    IEnumerator<Wait> StartMoving();
}
