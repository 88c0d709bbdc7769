namespace Mobbi.Test;

/// <summary>Something to put into a field that asks for an interface.</summary>
public sealed class TestComponent : Component, ITest
{
    string ITest.Name => "[ITest] Test Object";

    public int Number => 3;
}
