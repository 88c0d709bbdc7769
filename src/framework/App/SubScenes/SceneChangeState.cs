namespace Mobbi;

/// <summary>How a sub-scene stands to the child: entered, reached, left.</summary>
public enum SceneChangeState
{
    None = 0,
    In = 1,
    InComplete = 2,
    Out = 3,
}
