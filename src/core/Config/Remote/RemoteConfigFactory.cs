namespace Quillmark.Configuration.Remote;

public static class RemoteConfigFactory
{
    static S3RemoteConfig? instance;

    /// <summary>Returns the shared remote configuration client. The first call creates and starts it.</summary>
    /// <param name="env">Server environment, such as "production". Ignored after the first call.</param>
    public static IRemoteConfig Create(string env)
    {
        if (instance.IsAlive()) return instance;
        // The client needs the environment before it is created, since the server address contains it.
        instance = new SceneObject(name: "(Service) S3RemoteConfig").Add<S3RemoteConfig>(client => client.Environment = env);
        return instance;
    }
}
