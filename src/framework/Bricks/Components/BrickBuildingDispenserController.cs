using Mobbi.UI;

namespace Mobbi.Zelt.BrickBuilding;

/// <summary>
/// Controller of a building area's dispenser menu. Disables the menu while the area exceeds its maximum number of bricks.
/// </summary>
public class BrickBuildingDispenserController : CloudDispenserController
{
    // Squared distance below which two positions of the dispenser are considered equal.
    const float MaxSquaredPositionError = 1e-10f;

    public BrickBuildingController? brickBuildingController;

    /// <summary>
    /// Component that plays the sounds of the dispenser menu. Must implement <see cref="IBrickBuildingAudioPlayer"/>. Optional.
    /// </summary>
    public Component? brickBuildingSoundPlayer;

    protected IBrickBuildingAudioPlayer? audioPlayer;

    public bool IsDispenserUIEnabled { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        audioPlayer = brickBuildingSoundPlayer as IBrickBuildingAudioPlayer;
        if (brickBuildingController is null) return;
        foreach (var element in UIElements) element.Get<IDataSetter<BrickBuildingController>>()?.SetData(brickBuildingController);
    }

    protected override void OnUpdate()
    {
        if (!IsSceneActive || brickBuildingController.AliveOrNull() is not { } building) return;
        if (building.IsMaxBricks) DisableUI();
        else EnableUI();
    }

    public virtual void EnableUI()
    {
        if (IsDispenserUIEnabled) return;
        IsDispenserUIEnabled = true;
        foreach (var element in UIElements) element.EnableUI();
    }

    public virtual void DisableUI()
    {
        if (!IsDispenserUIEnabled) return;
        IsDispenserUIEnabled = false;
        foreach (var element in UIElements) element.DisableUI();
    }

    public override void HandleTransition(Vector2 start, Vector2 target, float duration, Action? callback = null)
    {
        base.HandleTransition(start, target, duration, callback);
        if (IsRevealPosition(target)) audioPlayer.AliveOrNull()?.HandleUIOpened();
        else audioPlayer.AliveOrNull()?.HandleUIClosed();
    }

    bool IsRevealPosition(Vector2 position) => Vector2.DistanceSquared(position, revealPosition) < MaxSquaredPositionError;

    public override void HandleTimeout()
    {
        base.HandleTimeout();
        audioPlayer.AliveOrNull()?.HandleTimeout();
    }
}
