namespace Velmora.Game.Startup;

/// <summary>What the first scene asks the player. Back goes by it.</summary>
public enum LoadingScreenState { NewToVelmora, LoginInstead, CreateNewAccount, NameInput, ChooseSocials, VelmoraLogin, ForgotPassword, InputToken }
