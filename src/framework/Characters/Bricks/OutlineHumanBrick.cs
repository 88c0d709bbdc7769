namespace Mobbi;

/// <summary>A person that consists only of a draggable outline. Does not look around or sit down.</summary>
public class OutlineHumanBrick : HumanBrick
{
    protected override void OnStarted() => Join();

    protected override void OnUpdate() { }

    protected override void OnLateUpdate() { }
}
