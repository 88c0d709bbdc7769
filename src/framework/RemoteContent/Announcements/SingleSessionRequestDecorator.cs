using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Announcements;

/// <summary>
/// Decorator that downloads the announcements only once per session, and gives all callers the same result. Without it, announcements would
/// only be new for the first caller. A failed download is repeated.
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
