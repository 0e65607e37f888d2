using Brimzel.Character;

namespace TolvanBattle;

/// <summary>Applies what a battle server says to the battle, whether it came over the network or from inside the game.</summary>
/// <remarks>Messages may name characters and things that this client does not hold; that is normal, and silent.</remarks>
public sealed partial class Client : SocketSession<Protocol>, IBattleLine
{
    const float BriefNoticeSeconds = 1;
    const float LongNoticeSeconds = 2;

    static HeroManager Heroes => HeroManager.Instance;

    static GameSceneManager Scene => GameSceneManager.Instance;

    static DungeonComponentManager MapObjects => DungeonComponentManager.Instance;

    static BattleNetManager Net => BattleNetManager.Instance;

    static GameSceneUIController BattleScreen => GameSceneUIController.Instance;

    static GameNotificationUI Notices => GameNotificationUI.Instance;

    static FollowHUDUIPool Hud => FollowHUDUIPool.Instance;

    static HeroCameraController? Rig => HeroCameraController.Current;

    static eBattleMatchType MatchType => ModelCenter.Battle.MatchType;

    static BattleHero? LiveHero(short index) => Heroes.FindHero(index) is { IsDead: false } hero ? hero : null;

    static Character? LiveCharacter(short index) => Heroes.FindCharacter(index) is { IsDead: false } character ? character : null;

    /// <summary>A character whose doings are news to this client, since another one drives it.</summary>
    static Character? RemoteCharacter(short index) =>
        Heroes.FindCharacter(index) is { } character && !character.IsControlMe() ? character : null;

    static bool IsMine(short heroIndex) => Heroes.FindHero(heroIndex) is { IsMe: true };

    static void Post(string message) => NotificationCenter.Instance.PostNotification(message);

    static void Play(eSound sound) => SoundManager.Instance.Play(sound);

    static void Notify(GameTextTag text, eGameNotificationUIType type) =>
        Notices.Text(GameTextManager.GetText(text), BriefNoticeSeconds, type);

    /// <summary>News about somebody or something, at the side of the screen.</summary>
    static void NotifyAbout(string name, GameTextTag text) =>
        Notices.Text(GameTextManager.GetText(text, name), LongNoticeSeconds, eGameNotificationUIType.Side);
}
