namespace Mobbi.Test;

/// <summary>Component for testing fields whose type is an interface.</summary>
public sealed class TestComponent : Component, ITest
{
    string ITest.Name => "[ITest] Test Object";

    public int Number => 3;
}
