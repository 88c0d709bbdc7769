namespace Quillmark.PermissionManager;

public static class AndroidPermissionManager
{
    /// <summary>
    /// One question to the player for a permission. The system uses the names that begin with a small letter, on a thread of its own.
    /// </summary>
    public sealed class PermissionRequest(
        string permissionID, int requestID, Action? onGrantedCallback = null, Action? onDeniedCallback = null)
    {
        const string rationale = "temp";

        public int getRequestID() => requestID;

        public string getPermissionID() => permissionID;

        public string getRationale() => rationale;

        public void onGranted() => MainThreadQueue.Instance.Enqueue(OnGrantedAction());

        public void onDenied() => MainThreadQueue.Instance.Enqueue(OnDeniedAction());

        public IEnumerator<Wait> OnGrantedAction() => Answer(onGrantedCallback);

        public IEnumerator<Wait> OnDeniedAction() => Answer(onDeniedCallback);

        static IEnumerator<Wait> Answer(Action? callback)
        {
            callback?.Invoke();
            yield return Wait.Frame;
        }
    }
}
