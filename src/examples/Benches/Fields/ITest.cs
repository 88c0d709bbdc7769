namespace Mobbi.Test;

public interface ITest
{
    string Name { get; }

    int Number { get; }
}
