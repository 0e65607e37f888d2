using System.Reflection;
using Brimzel.Design;
using TolvanGame;

namespace Server;

/// <summary>One request's turn at the server.</summary>
/// <param name="Player">Null for the requests that need no session.</param>
sealed record Visit(LocalServers Servers, Transaction Transaction, Origin Origin, Player? Player = null);

/// <summary>Answers the requests of one subject: each public method that takes a request is found by itself.</summary>
/// <remarks>A method may refuse at any point; whatever it has changed by then is undone.</remarks>
abstract class Desk(Visit visit)
{
    protected Visit Visit => visit;

    protected Transaction Transaction => visit.Transaction;

    protected Player Player => visit.Player ?? throw new InvalidOperationException("This request comes without a session.");

    protected AccountRecord Account => Player.Account;

    protected PlayerInfo Info => Player.Info;

    protected ServerTables Tables => Transaction.Tables;

    protected FactorREF Factors => Tables.Factors;

    protected DateTime Now => Transaction.Now;

    protected Random Random => Transaction.Random;
}

/// <summary>The way from a class of request to the method that answers it.</summary>
sealed class Route(MethodInfo method)
{
    static readonly Dictionary<Type, Route> All = typeof(Desk).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(Desk)))
        .SelectMany(desk => desk.GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly))
        .Where(method => method.GetParameters() is [var request] && request.ParameterType.IsSubclassOf(typeof(Protocol)))
        .ToDictionary(method => method.GetParameters()[0].ParameterType, method => new Route(method));

    readonly ConstructorInvoker openDesk = ConstructorInvoker.Create(method.DeclaringType!.GetConstructors().Single());
    readonly MethodInvoker answer = MethodInvoker.Create(method);

    /// <summary>The classes of request that are answered.</summary>
    public static IEnumerable<Type> Requests => All.Keys;

    /// <summary>Null for a request that the game never sends.</summary>
    public static Route? Of(Protocol request) => All.GetValueOrDefault(request.GetType());

    public ProtocolRes Answer(Visit visit, Protocol request) => (ProtocolRes)answer.Invoke(openDesk.Invoke(visit), request)!;

    public ProtocolRes Refusal(Result code)
    {
        var refusal = (ProtocolRes)Activator.CreateInstance(method.ReturnType)!;
        refusal.Result = code;
        return refusal;
    }
}
