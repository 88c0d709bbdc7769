namespace Mobbi.Farm;

/// <summary>
/// Controls the sheep in the bedtime scene, which jump over a fence one by one while the farmer counts them. A pug chases the first sheep.
/// </summary>
public sealed class SecondaryCharacterController : Component
{
    /// <summary>Maximum distance from the fence for a sheep to jump, in units.</summary>
    public const float JumpTriggerDistance = 1.5f;

    public SleepinngFarmer sleepinngFarmer = null!;
    public IPrefab secondarySheepPrefab = null!;
    public IPrefab secondaryPugPrefab = null!;

    /// <summary>Spot in front of the fence where a sheep waits and then takes off.</summary>
    public Transform fenceJumpPoint = null!;

    /// <summary>Position of the fence that the sheep jump over. The field is to its right.</summary>
    public Transform fencePosition = null!;

    public List<Transform> eatingPositions = [];

    readonly SheepSpawner sheepSpawner;
    readonly List<SecondarySheep> activeSheeps = [];
    SecondarySheep? activeSheep;
    SecondarySheep? waitingSheep;
    SecondaryPug? activePug;

    public SecondaryCharacterController()
    {
        sheepSpawner = new(this);
        GrazingSpots = new(this);
    }

    /// <summary>Most recently spawned sheep, or null if there is none.</summary>
    public SecondarySheep? ActiveSheep => activeSheep.AliveOrNull();

    /// <summary>Number of sheep in front of the fence and in the field, without those that are leaving.</summary>
    public int ActiveSheepCount => activeSheeps.Count;

    internal GrazingSpots GrazingSpots { get; }

    public bool IsPugActive => activePug.IsAlive();

    public bool IsAnySheepOutside => activeSheeps.Exists(sheep => !sheep.IsInField);

    /// <summary>X coordinate just off-screen on the left, at the depth of the fence.</summary>
    public float OffScreenLeft => Camera.GetCameraOf(this).GetLeftEdge(fencePosition.Position, distance: 1).X;

    /// <summary>X coordinate just off-screen on the right, at the depth of the fence.</summary>
    public float OffScreenRight => Camera.GetCameraOf(this).GetRightEdge(fencePosition.Position, distance: 1).X;

    public void AddSheep(SecondarySheep sheep)
    {
        activeSheep = sheep;
        activeSheeps.Add(sheep);
    }

    public void AddPug(SecondaryPug pug) => activePug = pug;

    public void StartPug()
    {
        if (activePug.AliveOrNull() is { IsDragged: false } pug && IsAnySheepOutside)
            pug.EnterScene(fenceJumpPoint.Position.Add(x: -.5f, z: -.5f));
    }

    public void StopPug() => activePug.AliveOrNull()?.StopPug();

    public void NewSheepReady()
    {
        MoveSheepToFence();
        sheepSpawner.CallNextSheep();
    }

    /// <summary>Sends one of the sheep outside the field to the fence. Has no effect if a sheep is already waiting there.</summary>
    public void MoveSheepToFence()
    {
        bool isSheepAtFence = waitingSheep.IsAlive()
            && Vector3.Distance(waitingSheep.Transform.Position, fenceJumpPoint.Position) < JumpTriggerDistance;
        if (isSheepAtFence) return;
        waitingSheep = null;
        CallSheepToFence();
    }

    // Sends the sheep outside the field to the fence, until one takes the place there.
    void CallSheepToFence()
    {
        foreach (var sheep in activeSheeps.FindAll(sheep => !sheep.IsInField))
        {
            sheep.EnterScene(isDogChasing: false, this);
            // A sheep that already stands at the fence takes the free place immediately, by calling SetWaitingSheep.
            if (waitingSheep is not null) return;
        }
    }

    /// <summary>Sets the sheep that is waiting at the fence. All other sheep outside the field start grazing where they are.</summary>
    public void SetWaitingSheep(SecondarySheep sheep)
    {
        waitingSheep = sheep;
        foreach (var other in activeSheeps.FindAll(other => other != sheep && !other.IsInField)) other.StartEating();
    }

    public void RemoveWaitingSheep()
    {
        waitingSheep = null;
        MoveSheepToFence();
    }

    /// <summary>
    /// Makes the farmer sleep more deeply and calls the next sheep. Called when a sheep has landed in the field behind the fence.
    /// </summary>
    public void InsideField()
    {
        activePug.AliveOrNull()?.ExitScene();
        sleepinngFarmer.IncreaseSleeping();
        waitingSheep = null;
        NewSheepReady();
    }

    public bool IsInField(Transform animal) => animal.Position.X > fencePosition.Position.X;

    /// <summary>Reserves a grazing spot in the field for a sheep.</summary>
    /// <returns>The grazing spot, or null if all spots are taken.</returns>
    public Transform? GetEatingPosition(SecondarySheep sheep) => GrazingSpots.TryReserve(sheep);

    /// <summary>Frees the grazing spot reserved by a sheep.</summary>
    public void SetEatingPositionActive(SecondarySheep sheep) => GrazingSpots.Release(sheep);

    public void RemoveActiveSheep(SecondarySheep sheep) => activeSheeps.Remove(sheep);
}
