using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.MarketFair;

/// <summary>
/// Dispenses weights for the scale one at a time, each in the next colour. The rim of the machine takes the colour of the current weight.
/// </summary>
public sealed class WATW_BrickRespawn : Component
{
    /// <summary>Time that a new weight takes to slide out of the machine, in seconds.</summary>
    const float SlideTime = 1;

    /// <summary>Minimum delay between the removal of a weight and the appearance of the next one, in seconds.</summary>
    const float MinRespawnDelay = 1;

    const float HopHeight = .25f;

    /// <summary>Duration of each hop of a weight that prompts the player, in seconds.</summary>
    const float HopTime = .3f;

    /// <summary>Inactive prefab that new weights are instantiated from.</summary>
    public WATW_KiroBrick brickPrefab = null!;

    /// <summary>Spawn point for weights, inside the machine.</summary>
    public Transform respawnPoint = null!;

    /// <summary>Attach point on top of the machine, where a new weight waits to be taken.</summary>
    public AttachPoint attachPoint = null!;

    public Colour[] brickColors = [];

    /// <summary>Renderers of the machine parts that take the colour of the latest weight.</summary>
    public ModelRenderer[] dispenserMaterials = [];

    readonly List<WATW_KiroBrick> bricks = [];
    int createdCount;

    /// <summary>Earliest game time for dispensing the next weight, in seconds.</summary>
    double earliestRespawnTime;

    /// <summary>All weights in the scene that the machine has dispensed.</summary>
    public IReadOnlyList<WATW_KiroBrick> Bricks => bricks;

    /// <summary>Weight on top of the machine that has not been taken yet, or null.</summary>
    public WATW_KiroBrick? WaitingBrick => attachPoint.Attached as WATW_KiroBrick;

    static WATW_SceneController Controller => WATW_SceneController.Instance;

    /// <summary>
    /// Prompts an idle player by making a weight hop: the one that the kid is holding or, if there is none, the one on the machine.
    /// </summary>
    public void Timeout()
    {
        var brick = Controller.CurrentKid?.Held as WATW_KiroBrick ?? WaitingBrick;
        if (brick is null) return;
        Sound.PlayIfIdle(SFX.default_prompt, Transform);
        brick.Transform.JumpTo(brick.Transform.Position, HopHeight, 2 * HopTime, count: 2).While(() => !brick.IsDragging);
    }

    protected override void OnStarted() => attachPoint.OnItemDetached += (brick, _) =>
    {
        earliestRespawnTime = Time.Now + MinRespawnDelay;
        Controller.brickBuildingController.AddLooseBrick(brick.transform.Require<BuildComponent>());
    };

    protected override void OnUpdate()
    {
        bricks.RemoveAll(static brick => !brick.IsAlive());
        bool canCreate = attachPoint.IsAvailable && Time.Now >= earliestRespawnTime && bricks.Count < Controller.maxWeightBricks;
        if (canCreate) RespawnBrick();
    }

    void RespawnBrick()
    {
        var brick = brickPrefab.Object.Copy(position: respawnPoint.Position, rotation: respawnPoint.Rotation, isActive: true)
            .Require<WATW_KiroBrick>();
        var colour = brickColors[createdCount % brickColors.Length];
        createdCount++;
        brick.SetColor(colour);
        foreach (var part in dispenserMaterials) part.Colour = colour;
        bricks.Add(brick);
        Controller.brickBuildingController.Take(brick);
        brick.PickUp();
        brick.IsTouchable = false;
        attachPoint.ReserveFor(brick);
        Sound.PlayIfIdle(SFX.default_harp_gliss_short, Transform);
        brick.Transform.MoveTo(attachPoint.Transform.Position, SlideTime).WhenDone(() =>
        {
            attachPoint.Attach(brick);
            Controller.UpdateTouch();
        });
    }
}
