using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Crosspromo;

/// <summary>Answers with a ready text unless a condition holds, such as that there is a network.</summary>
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
