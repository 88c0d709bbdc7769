using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.MarketFair;

/// <summary>Hands out weights, one at a time and each in another colour, which it wears too.</summary>
public sealed class WATW_BrickRespawn : Component
{
    const float SlideTime = 1;
    const float Pause = 1;
    const float HopHeight = .25f;
    const float HopTime = .3f;

    /// <summary>Sleeping.</summary>
    public WATW_KiroBrick brickPrefab = null!;

    /// <summary>Where a new one comes from, and where it waits.</summary>
    public Transform respawnPoint = null!;

    /// <inheritdoc cref="respawnPoint"/>
    public AttachPoint attachPoint = null!;

    public Colour[] brickColors = [];

    /// <summary>Wears the colour of the newest brick.</summary>
    public ModelRenderer[] dispenserMaterials = [];

    readonly List<WATW_KiroBrick> bricks = [];
    int createdCount;
    double restUntil;

    /// <summary>All that it has made and that are still there.</summary>
    public IReadOnlyList<WATW_KiroBrick> Bricks => bricks;

    /// <summary>The one that waits to be taken.</summary>
    public WATW_KiroBrick? Waiting => attachPoint.Attached as WATW_KiroBrick;

    static WATW_SceneController Game => WATW_SceneController.Instance;

    /// <summary>The one that is next hops twice: it waits to be thrown, or to be taken.</summary>
    public void Timeout()
    {
        if ((Game.CurrentKid?.Held as WATW_KiroBrick ?? Waiting) is not { } brick) return;
        Sound.PlayIfIdle(SFX.default_prompt, Transform);
        brick.Transform.JumpTo(brick.Transform.Position, HopHeight, 2 * HopTime, 2).While(() => !brick.IsDragging);
    }

    protected override void OnStarted() => attachPoint.OnItemDetached += (brick, _) =>
    {
        restUntil = Time.Now + Pause;
        Game.brickBuildingController.AddLooseBrick(brick.transform.Require<BuildComponent>());
    };

    protected override void OnUpdate()
    {
        bricks.RemoveAll(static brick => !brick.IsAlive());
        if (attachPoint.IsAvailable && Time.Now >= restUntil && bricks.Count < Game.maxWeightBricks) RespawnBrick();
    }

    void RespawnBrick()
    {
        var brick = brickPrefab.Object.Copy(at: respawnPoint.Position, rotation: respawnPoint.Rotation, isActive: true)
            .Require<WATW_KiroBrick>();
        var colour = brickColors[createdCount++ % brickColors.Length];
        brick.SetColor(colour);
        foreach (var part in dispenserMaterials) part.Colour = colour;
        bricks.Add(brick);
        Game.brickBuildingController.Take(brick);
        brick.PickUp();
        brick.IsTouchable = false;
        attachPoint.ReserveFor(brick);
        Sound.PlayIfIdle(SFX.default_harp_gliss_short, Transform);
        brick.Transform.MoveTo(attachPoint.Transform.Position, SlideTime).WhenDone(() =>
        {
            attachPoint.Attach(brick);
            Game.UpdateTouch();
        });
    }
}
