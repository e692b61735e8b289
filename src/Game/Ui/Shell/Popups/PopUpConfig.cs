namespace Game.Ui.Shell;

/// <summary>
/// What a popup shows, and who hears of its buttons, said in one chain of setters. A button without a text is not offered.
/// </summary>
public class PopUpConfig
{
    string? mText, mTitle, mOkButtonText, mCancelButtonText, mOkExtraButtonText, mClassificationButtonText, mPrefabName, mSpriteName;
    bool mShowCloseButton, m_showLikeButton, m_showRateButton, mFadeInFadeOut, m_transparentBackground, m_hasParticles, m_hasDecoration;
    SceneObject? mItemGo;
    SKColor? m_customColor;
    Action<PopUpButtons>? mButtonsAction;
    Action<PopUpButtons, string>? mInputButtonsAction;

    public string? GetText() => mText;
    public string? GetTitle() => mTitle;
    public string? GetOkButtonText() => mOkButtonText;
    public string? GetCancelButtonText() => mCancelButtonText;
    public string? GetOkExtraButtonText() => mOkExtraButtonText;
    public string? GetCompetitionsButtonText() => mClassificationButtonText;
    public bool HasCloseButton() => mShowCloseButton;
    public bool HasLikeButton() => m_showLikeButton;
    public bool HasRateButton() => m_showRateButton;
    public Action<PopUpButtons>? GetButtonAction() => mButtonsAction;
    public Action<PopUpButtons, string>? GetInputButtonAction() => mInputButtonsAction;

    public string? GetPrefabImageRoute() => mPrefabName;
    public string? GetSprite() => mSpriteName;
    public SceneObject? GetItemObject() => mItemGo;

    public bool IsFadeInFadeOut() => mFadeInFadeOut;
    public SKColor? GetBackgroundCustomColor() => m_customColor;
    public bool HasTransparentBackground() => m_transparentBackground;
    public bool HasParticles() => m_hasParticles;
    public bool HasDecoration() => m_hasDecoration;

    public PopUpConfig SetText(string? text) => this.With(ref mText, text);
    public PopUpConfig SetTitle(string? title) => this.With(ref mTitle, title);
    public PopUpConfig SetOkButtonText(string? text) => this.With(ref mOkButtonText, text);
    public PopUpConfig SetCancelButtonText(string? text) => this.With(ref mCancelButtonText, text);
    /// <summary>The second way to accept: watching a video.</summary>
    public PopUpConfig SetOkExtraButtonText(string? text) => this.With(ref mOkExtraButtonText, text);
    public PopUpConfig SetCompetitionsButtonText(string? text) => this.With(ref mClassificationButtonText, text);
    public PopUpConfig SetCloseButton() => this.With(ref mShowCloseButton, true);
    public PopUpConfig ShowFacebookLikeButton(bool isShown) => this.With(ref m_showLikeButton, isShown);
    public PopUpConfig ShowRateButton(bool isShown) => this.With(ref m_showRateButton, isShown);
    public PopUpConfig SetButtonsActions(Action<PopUpButtons>? plistener) => this.With(ref mButtonsAction, plistener);
    /// <summary>For popups with a text field. The listener gets what was typed when the button is OK.</summary>
    public PopUpConfig SetButtonsActions(Action<PopUpButtons, string>? plistener) => this.With(ref mInputButtonsAction, plistener);

    /// <param name="name">One of the <see cref="PopUpImages"/>.</param>
    public PopUpConfig SetPrefabByName(string? name) => this.With(ref mPrefabName, name);
    /// <summary>A picture in the place of the image's own.</summary>
    public PopUpConfig SetSpriteByName(string? name) => this.With(ref mSpriteName, name);
    /// <summary>An image that the caller has made.</summary>
    public PopUpConfig SetItemObject(SceneObject? pgameobject) => this.With(ref mItemGo, pgameobject);

    /// <summary>A toast, which dismisses itself.</summary>
    public PopUpConfig SetFadeInFadeOut() => this.With(ref mFadeInFadeOut, true);
    /// <summary>In the place of the dark veil behind the popup.</summary>
    public PopUpConfig SetBackgroundCustomColor(SKColor color) => this.With(ref m_customColor, color);
    public PopUpConfig SetTransparentBackground() => this.With(ref m_transparentBackground, true);
    public PopUpConfig SetParticles(bool areShown) => this.With(ref m_hasParticles, areShown);
    public PopUpConfig SetDecoration(bool isShown) => this.With(ref m_hasDecoration, isShown);

    public override string ToString() =>
        $"leftButtonText:{mOkButtonText} - rightButtonText:{mCancelButtonText} - centerButtonText:{mOkExtraButtonText}"
        + $" - mShowCornerButton:{mShowCloseButton} - mAtlasName: - mPrefabName:{mPrefabName} - mSpriteName:{mSpriteName}"
        + $" - mLeftSpriteName: - mRightSpriteName: - mText: {mText} - mTitle:{mTitle} - mType:0";
}
