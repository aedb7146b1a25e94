using Zorvanta.Contract.Account;
using static Zorvanta.Contract.ExtensionRequestTypes;

namespace Zorvanta.Game.Net;

public static class AccountRequests
{
    extension(ISmartfoxServerMediator server)
    {
        public void SubmitFacebookLogin(FacebookBrowserLogin request) => server.Request(LOGIN_FACEBOOK_REQUEST, request);

        public void SubmitRegister(RegisterInfo request) => server.Request(REGISTER, request);

        public void SubmitGuestRegister(RegisterGuestInfo request) => server.Request(REGISTER_GUEST, request);

        public void SubmitConfirmAccountByEmail(ConfirmAccountEmailInfo request) =>
            server.Request(BIND_EMAIL_AND_PASSWORD, request);

        public void RequestChangeUsername(ChangeUsernameRequest request) => server.Request(DEFINE_USER_NAME, request);

        public void SubmitBindFacebookAccount(BindFacebookAccountInfo request) =>
            server.Request(BIND_FACEBOOK_ACCOUNT, request);

        public void UserIdByFacebookAccessToken(UserIdByFacebookAccessToken request) =>
            server.Request(USER_BY_FACEBOOK_ACCOUNT, request);

        public void SubmitBindEmailAccountToGuest(BindEmailAccountToGuest request) =>
            server.Request(BIND_EMAIL_ACCOUNT_TO_GUEST, request);

        public void SubmitFacebookRegister(FacebookRegisterInfo request) =>
            server.Request(REGISTER_FACEBOOK_REQUEST, request);

        public void SubmitFacebookInvite(FacebookInviteRequest request) => server.Request(INVITE_FACEBOOK_REQUEST, request);

        public void SendRequestSelectSex(SelectSexRequest request) => server.Request(SELECT_SEX_REQUEST, request);

        public void SendRequestDefineAvatarSex(SelectSexRequest request) => server.Request(DEFINE_USER_GENDER, request);

        public void RequestFacebookInvitations() => server.Request(INVITED_FACEBOOK_BY_GAME_REQUEST);

        public void RequestSaveSettings(SettingsSaveRequest request) => server.Request(SAVE_SETTINGS_REQUEST, request);

        public void RequestSyncSessionPlayer() => server.Request(SYNC_SESSION_PLAYER_REQUEST);

        public void RequestChangePassword(ChangePasswordRequest request) => server.Request(CHANGE_PASSWORD_REQUEST, request);

        public void RequestChangePlayerLocation(ChangeLocationRequest request) =>
            server.Request(CHANGE_PLAYER_COUNTRY_REQUEST, request);
    }
}
