/// <summary>A manager that outlives scenes and is made ready by the <see cref="GameManager"/>.</summary>
public interface IManager
{
    void Initialize();
}
