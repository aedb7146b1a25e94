/*
 * Sends the old and the new password to the server and shows the outcome in the form.
 * SendNewPassword shows the loader and sends the request; the answer reaches ShowAnswer through
 * Answers.PasswordChanged. ChangePasswordResponseCommand has by then saved the new token and shown
 * the message of success, so only the form and the panel are left to handle here.
 */
using Zorvanta.Contract.Account;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>The form for a new password, which asks for the old one.</summary>
public sealed class ChangePasswordView : View
{
    public const string RESOURCES_NAME = "Settings/Change Password";

    const float Width = 580, Height = 452;

    InputForm form = null!;
    InputField current = null!;
    InputField next = null!;

    [Inject] public ISmartfoxServerMediator Server { get; set; } = null!;
    [Inject] public AccountAnswers Answers { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public ILoaderPanelLauncher Loader { get; set; } = null!;

    public static DisplayObject Build()
    {
        var view = new ChangePasswordView();
        var panel = Surfaces.PopUp(() => Trans.Settings.Password, Width, Height, out var window, isForm: true);
        window.Add(InputForm.Create(
            out view.form, () => Trans.Settings.CHANGE, view.SendNewPassword, AccountFields.Width,
            AccountFields.Password(out view.current, () => Trans.Settings.OldPassword),
            AccountFields.NewPassword(out view.next, () => Trans.Settings.NewPassword)).At(0, -34));
        return panel.With(view);
    }

    [PostConstruct]
    public void Init() => Listen(Answers.PasswordChanged, ShowAnswer);

    void ShowAnswer(ChangePasswordResponse answer)
    {
        // An answer that this form isn't waiting for must not hide the loader or close the panel.
        if (!form.IsBusy) return;
        Loader.Hide();
        // The waiting time is tested first. Otherwise an answer with WaitSeconds of 30 and a false
        // StatusResponse would be reported as a wrong old password.
        if (answer.WaitSeconds > 0)
        {
            AccountFields.Wait(form, answer.WaitSeconds);
        }
        else if (!answer.StatusResponse)
        {
            // The refusal names the field with the old password, since that is the one to correct.
            form.Refuse(Trans.Settings.OldPasswordIncorrect, current);
        }
        else
        {
            form.Finish();
            PanelLoader.Close(Object);
        }
    }

    void SendNewPassword()
    {
        Loader.Show();
        Server.RequestChangePassword(new() { CurrentPassword = current.Text, NewPassword = next.Text });
    }
}
