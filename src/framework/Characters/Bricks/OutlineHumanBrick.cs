namespace Mobbi;

/// <summary>Person that consists only of a draggable outline, and does not look around or sit down.</summary>
public class OutlineHumanBrick : HumanBrick
{
    protected override void OnStarted() => JoinBuilding();

    protected override void OnUpdate() { }

    protected override void OnLateUpdate() { }
}
