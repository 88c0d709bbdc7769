namespace Quillmark.PermissionManager;

public static class AndroidPermissionManager
{
    /// <summary>
    /// System permission request with callbacks for its result. The system calls the lower-case methods on its own thread.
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

        public IEnumerator<Wait> OnGrantedAction() => RunCallback(onGrantedCallback);

        public IEnumerator<Wait> OnDeniedAction() => RunCallback(onDeniedCallback);

        static IEnumerator<Wait> RunCallback(Action? callback)
        {
            callback?.Invoke();
            yield return Wait.NextFrame;
        }
    }
}
