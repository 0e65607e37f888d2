/// <summary>The base of a plain object of which the game has one, made at its first use.</summary>
public abstract class Singleton<T> where T : Singleton<T>, new()
{
    static T? _instance;

    static Singleton() => Game.OnReset(ReleaseInstance);

    public static T Instance
    {
        get
        {
            // Stored before it is installed, so that installing may read Instance; a second thread takes the first one's object.
            if (_instance == null && Interlocked.CompareExchange(ref _instance, new T(), null) == null)
                _instance.Install();

            return _instance;
        }
    }

    public static bool IsInstance => _instance != null;

    public static void ReleaseInstance()
    {
        _instance?.Release();
        _instance = null;
    }

    protected virtual void Install()
    {
    }

    protected virtual void Release()
    {
    }
}
