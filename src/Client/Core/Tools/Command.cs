/// <summary>An order that an input can be bound to; the game binds none.</summary>
public class Command
{
    public virtual void Execute()
    {
    }
}

/// <summary>The order to take the next weapon.</summary>
public sealed class CommandNextWeapon : Command;

/// <summary>The order to take the previous weapon.</summary>
public sealed class CommandPrevWeapon : Command;
