namespace Mobbi;

/// <summary>A person who is nothing but an outline that can be carried about: it neither looks around nor ever sits down.</summary>
public class OutlineHumanBrick : HumanBrick
{
    protected override void OnStarted() => Join();

    protected override void OnUpdate() { }

    protected override void OnLateUpdate() { }
}
