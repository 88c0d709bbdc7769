using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Announcements;

/// <summary>
/// Decorator that sends the request for announcements once per session, and returns the same result to all callers. Otherwise, only the
/// first caller would receive an announcement as new. A failed request is sent again.
/// </summary>
public sealed class SingleSessionRequestDecorator(IAnnoucementService decoratee) : IAnnoucementService
{
    CachedEnumerator? cachedEnumerator;

    public IEnumerator<IAnnouncementCollection?> GetAnnouncements() => cachedEnumerator ??= new(decoratee.GetAnnouncements(), this);

    public void ClearCache() => cachedEnumerator = null;

    sealed class CachedEnumerator(IEnumerator<IAnnouncementCollection?> decoratee, SingleSessionRequestDecorator parent)
        : StepwiseRequest<IAnnouncementCollection>
    {
        bool isDone = decoratee.Current is not null;

        public override IAnnouncementCollection? Current => isDone ? decoratee.Current : null;

        public override bool MoveNext()
        {
            if (isDone) return false;
            isDone = !decoratee.MoveNext();
            if (isDone && Current is null) parent.ClearCache();
            return !isDone;
        }

        public override void Reset()
        {
            decoratee.Reset();
            isDone = false;
        }

        public override void Dispose() => decoratee.Dispose();
    }
}
