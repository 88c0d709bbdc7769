using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Crosspromo;

/// <summary>Decorator that returns a default text unless a condition is met, such as a network connection.</summary>
public sealed class ConditionalStringGetterDecorator(Func<bool> condition, IStringGetter decoratee, string defaultContent, ILogger logger)
    : IStringGetter
{
    public IEnumerator<string?> Get()
    {
        if (condition()) return decoratee.Get();
        logger.LogInfo("Failed condition, serving default content");
        return new List<string?> { defaultContent }.GetEnumerator();
    }
}
