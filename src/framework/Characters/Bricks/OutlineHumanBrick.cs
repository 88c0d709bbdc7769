namespace Mobbi;

/// <summary>Simplified person with nothing but a draggable outline. Does not look around or sit down.</summary>
public class OutlineHumanBrick : HumanBrick
{
    protected override void OnStarted() => JoinBuilding();

    protected override void OnUpdate() { }

    protected override void OnLateUpdate() { }
}
