namespace Tolvan;

public static partial class Account
{
    /// <summary>One of the two platforms that a player can sign in with.</summary>
    /// <param name="ChoiceKey">The setting that is 1 while the player has yet to answer one of its dialogs.</param>
    sealed record Provider(TolvanAccountType Kind, AccountType Type, string ChoiceKey)
    {
        public static readonly Provider Google = new(TolvanAccountType.GooglePlayGameService, AccountType.GooglePlay, "GPGSLSF");
        public static readonly Provider Facebook = new(TolvanAccountType.Facebook, AccountType.Facebook, "FBLSF");

        public bool IsGoogle => this == Google;

        public ISignInService Service => IsGoogle ? SignInServices.Google : SignInServices.Facebook;

        /// <summary>Facebook is never stored as the kind: its open session alone leads back to it.</summary>
        public TolvanAccountType KindAfterLink => IsGoogle ? Kind : GameServiceAccountType;

        public TolvanAccountType KindAfterSwitch => IsGoogle ? Kind : TolvanAccountType.Guest;

        public bool IsChoosing
        {
            get => Settings.GetInt(ChoiceKey) == 1;
            set
            {
                Settings.Set(ChoiceKey, value ? 1 : 0);
                Settings.Flush();
            }
        }

        /// <summary>When the game was ended over an open dialog, the player chooses afresh.</summary>
        public void DropHalfChosen()
        {
            if (Service.Current == null || !IsChoosing)
                return;

            Service.SignOut();
            IsChoosing = false;
        }
    }
}
