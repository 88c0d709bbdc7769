namespace Mobbi.Test;

/// <summary>Test component that implements an interface, for testing fields of an interface type.</summary>
public sealed class TestComponent : Component, ITest
{
    string ITest.Name => "[ITest] Test Object";

    public int Number => 3;
}
